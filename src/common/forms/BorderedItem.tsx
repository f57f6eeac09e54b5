import {StyleSheet, View, type ViewProps} from 'react-native';
import {theme} from '../theme';

/** One entry of a list or a form, with a thin line under it. */
export const BorderedItem = ({style, ...others}: ViewProps) => <View style={[styles.item, style]} {...others} />;

const styles = StyleSheet.create({
  item: {
    width: '100%',
    paddingHorizontal: 15,
    paddingVertical: theme.spacing.mini,
    borderBottomWidth: 1,
    borderBottomColor: theme.color.gray4,
  },
});
