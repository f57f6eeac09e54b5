// eslint-disable-next-line no-restricted-imports -- the one place that takes it
import {StyleSheet, TextInput as PlainInput, type TextInputProps, type TextStyle} from 'react-native';
import {theme} from '../theme';

export const TextInput = ({style, ...others}: TextInputProps) => (
  <PlainInput
    allowFontScaling={false}
    placeholderTextColor={theme.color.gray2}
    style={[styles.input, others.multiline && styles.growing, style]}
    {...others}
  />
);

const styles = StyleSheet.create({
  input: {
    minHeight: 44,
    padding: 0,
    fontFamily: theme.fontFamily.medium,
    fontSize: theme.fontSizes.base,
    color: theme.color.navy,
    outlineColor: theme.color.turquoise,
  },
  // A phone's field grows with its text by itself, a browser's when it is told to.
  growing: {paddingVertical: 12, fieldSizing: 'content'} as TextStyle,
});
