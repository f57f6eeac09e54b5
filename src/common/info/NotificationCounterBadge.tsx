import {StyleSheet, View} from 'react-native';
import {theme} from '../theme';
import {Typography} from '../Typography';

interface NotificationCounterBadgeProps {
  count: number;
  /** A higher count is shown as "99+". With 0 there is no limit. */
  maxCount?: number;
}

export const NotificationCounterBadge = ({count, maxCount = 99}: NotificationCounterBadgeProps) =>
  count ? (
    <View style={styles.badge}>
      <Typography.LabelS color={theme.color.white}>
        {maxCount && count > maxCount ? `${maxCount}+` : count}
      </Typography.LabelS>
    </View>
  ) : null;

const styles = StyleSheet.create({
  badge: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: theme.color.red,
  },
});
