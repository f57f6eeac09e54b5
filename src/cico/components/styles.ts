import {StyleSheet} from 'react-native';
import {theme} from '@/common/theme';

export const styles = StyleSheet.create({
  screen: {alignItems: 'center', justifyContent: 'center', gap: theme.spacing.extraLarge},
});
