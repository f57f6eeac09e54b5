import {StyleSheet} from 'react-native';
import {theme} from '../theme';

/** The text styles of all modals. */
export const modalStyles = StyleSheet.create({
  header: {
    marginBottom: theme.spacing.mini,
    textAlign: 'center',
    fontFamily: theme.fontFamily.semiBold,
    fontSize: theme.fontSizes.mega,
  },
  text: {
    marginBottom: theme.spacing.mini,
    textAlign: 'center',
    fontSize: theme.fontSizes.kilo,
    color: theme.color.gray1,
  },
});
