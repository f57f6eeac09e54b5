import {useIsFocused} from '@react-navigation/native';
import {StyleSheet, View} from 'react-native';
import {EngagementIconWithBadge} from '@/common/engagement/EngagementIconWithBadge';
import {NotificationBell} from '@/common/header/NotificationBell';
import {StatusBarSpacer} from '@/common/header/screenAreas';
import {SectionSwitcher} from '@/common/header/SectionSwitcher';
import {SupportIcon} from '@/common/support/SupportIcon';
import {theme} from '@/common/theme';
import {AppTourOverlay} from '@/common/tour/AppTourOverlay';

export const StoreFrontHeader = () => {
  if (!useIsFocused()) return null;
  return (
    <AppTourOverlay style={styles.header}>
      <StatusBarSpacer />
      <View style={styles.row}>
        <SectionSwitcher isStorePage />
        <View style={styles.icons}>
          <SupportIcon />
          <EngagementIconWithBadge />
          <NotificationBell />
        </View>
      </View>
    </AppTourOverlay>
  );
};

const styles = StyleSheet.create({
  header: {backgroundColor: theme.color.white},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 56,
    paddingHorizontal: theme.spacing.mini,
  },
  icons: {flexDirection: 'row'},
});
