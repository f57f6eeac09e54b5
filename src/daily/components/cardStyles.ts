import {StyleSheet} from 'react-native';
import {theme} from '@/common/theme';

const {color, spacing} = theme;

/** Shared by the cards of shifts and of clock requests. */
export const cardStyles = StyleSheet.create({
  card: {padding: 0, paddingBottom: 0, overflow: 'hidden'},
  body: {gap: spacing.mini, padding: spacing.small},
  part: {gap: spacing.mini},
  rule: {height: 1, backgroundColor: color.gray4},
  times: {flexDirection: 'row', alignItems: 'flex-end'},
});
