import {StyleSheet} from 'react-native';
import {theme} from '@/common/theme';

/** The styles that the modals of the tours share. */
export const tourStyles = StyleSheet.create({
  text: {marginBottom: theme.spacing.tiny, textAlign: 'center', color: theme.color.gray1},
  button: {marginTop: theme.spacing.tiny},
});
