import {StyleSheet} from 'react-native';
import {theme} from '@/common/theme';

const {color, spacing} = theme;

/** The styles that both lists of payslips share. */
export const payslipStyles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.mini,
    paddingVertical: spacing.mini,
    paddingHorizontal: spacing.regular,
    borderBottomWidth: 1,
    borderColor: color.gray4,
  },
  texts: {flex: 1},
});
