import {useIsFocused} from '@react-navigation/native';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {EngagementIconWithBadge} from '@/common/engagement/EngagementIconWithBadge';
import {NotificationBell} from '@/common/header/NotificationBell';
import {StatusBarSpacer} from '@/common/header/screenAreas';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {SupportIcon} from '@/common/support/SupportIcon';
import {theme} from '@/common/theme';
import {AppTourOverlay} from '@/common/tour/AppTourOverlay';
import {Typography} from '@/common/Typography';
import {longDayLongDateDisplay, momentFromDateKey} from '@/core/dates';
import {sltCurrUser} from '@/store/auth/selectors';
import {sltToday} from '@/store/profile/orgTime';

const Today = () => {
  const today = momentFromDateKey(useTypedSelector(sltToday));
  return <Typography.BodyS color={theme.color.navy}>{longDayLongDateDisplay(today)}</Typography.BodyS>;
};

/** Greets the user on the Daily tab. It is not drawn while another screen is in front. */
export const DailyHeader = () => {
  const {t} = useTranslation();
  const {firstName} = useTypedSelector(sltCurrUser);
  if (!useIsFocused()) return null;
  return (
    <AppTourOverlay style={styles.header}>
      <StatusBarSpacer />
      <View style={styles.row}>
        <Typography.Subheader
          role="heading"
          numberOfLines={1}
          adjustsFontSizeToFit
          color={theme.color.navy}
          style={styles.greeting}
        >
          {t('Hey {{firstName}}!', {firstName})}
        </Typography.Subheader>
        <SupportIcon />
        <EngagementIconWithBadge />
        <NotificationBell />
      </View>
      <Today />
    </AppTourOverlay>
  );
};

const {color, fontFamily, spacing} = theme;
const styles = StyleSheet.create({
  header: {paddingHorizontal: spacing.regular, paddingBottom: spacing.tiny, backgroundColor: color.white},
  row: {flexDirection: 'row', alignItems: 'center'},
  greeting: {flex: 1, fontFamily: fontFamily.semiBold},
});
