import {StyleSheet, View} from 'react-native';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import {momentutc, monthDisplay} from '@/core/dates';

/** Heads the payslips of a month, which is "1" to "12". */
export const MonthHeading = ({month}: {month: string}) => (
  <View style={styles.month}>
    <Typography.LabelL role="heading" color={theme.color.navy}>
      {monthDisplay(momentutc(month, 'M'))}
    </Typography.LabelL>
  </View>
);

const styles = StyleSheet.create({
  month: {
    minHeight: 50,
    justifyContent: 'center',
    paddingHorizontal: theme.spacing.regular,
    backgroundColor: theme.color.gray4,
  },
});
