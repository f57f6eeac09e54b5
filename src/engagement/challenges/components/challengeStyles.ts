import {StyleSheet} from 'react-native';
import {theme} from '@/common/theme';

const {color, spacing} = theme;

/** The styles that the details of all challenges share. */
export const challengeStyles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: color.white},
  head: {
    alignItems: 'center',
    gap: spacing.small,
    paddingVertical: spacing.medium,
    paddingHorizontal: spacing.regular,
  },
  name: {textAlign: 'center', color: color.navy},
  divider: {marginVertical: spacing.mini},
});
