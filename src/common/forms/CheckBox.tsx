import {StyleSheet, type StyleProp, type TextStyle, type ViewStyle} from 'react-native';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';
import {CheckMark} from './CheckMark';

interface CheckBoxProps {
  checked: boolean;
  /** Gets the new value. */
  onPress?: (checked: boolean) => void;
  disabled?: boolean;
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  /** For a box without a `label`. */
  accessibilityLabel?: string;
  iconSize?: number;
  checkedColor?: string;
  uncheckedColor?: string;
  disabledColor?: string;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

export const CheckBox = ({
  checked,
  onPress,
  disabled,
  label,
  labelStyle,
  accessibilityLabel,
  iconSize,
  checkedColor = theme.color.turquoise,
  uncheckedColor = theme.color.gray3,
  disabledColor = theme.color.gray3,
  testID,
  style,
}: CheckBoxProps) => {
  const color = disabled ? disabledColor : checked ? checkedColor : uncheckedColor;
  return (
    <Touchable
      accessibilityRole="checkbox"
      aria-checked={checked}
      accessibilityLabel={accessibilityLabel}
      disabled={disabled}
      onPress={() => onPress?.(!checked)}
      testID={testID}
      style={[styles.row, style]}
    >
      <CheckMark isChecked={checked} color={color} size={iconSize} />
      {label ? <Text style={[styles.label, labelStyle]}>{label}</Text> : null}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', minWidth: 44, minHeight: 44, gap: theme.spacing.tiny},
  label: {flexShrink: 1},
});
