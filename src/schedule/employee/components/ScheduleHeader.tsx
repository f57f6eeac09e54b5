/*
 * Draws a title and the notification bell under a status bar spacer, and renders nothing while its
 * screen is out of focus.
 */
import {useIsFocused} from '@react-navigation/native';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {NotificationBell} from '@/common/header/NotificationBell';
import {StatusBarSpacer} from '@/common/header/screenAreas';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';

/** The header of the Schedule tab's first screen, for employees. */
export const ScheduleHeader = () => {
  const {t} = useTranslation();
  // The hook re-renders the header when focus changes, so the bell unmounts on blur and mounts
  // again on return. Both hooks have to run before this return, as React needs the same hooks in
  // the same order on each render.
  if (!useIsFocused()) return null;
  return (
    <View style={styles.header}>
      <StatusBarSpacer />
      <View style={styles.row}>
        <Typography.Subheader role="heading" color={theme.color.navy}>
          {t('Schedule')}
        </Typography.Subheader>
        <NotificationBell />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  header: {paddingHorizontal: theme.spacing.regular, backgroundColor: theme.color.white},
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 56},
});
