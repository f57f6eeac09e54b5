import {StyleSheet, View} from 'react-native';
import {Dropdown} from 'react-native-element-dropdown';
import {Text} from '../Text';
import {theme} from '../theme';

interface DropdownFieldProps<Value extends string> {
  label: string;
  options: readonly {label: string; value: Value}[];
  value?: Value;
  onChange: (value: Value) => void;
  disabled?: boolean;
}

/** A field that opens a short list below it. */
export const DropdownField = <Value extends string>({
  label,
  options,
  value,
  onChange,
  disabled,
}: DropdownFieldProps<Value>) => (
  <View>
    <Text style={styles.label}>{label}</Text>
    <Dropdown
      accessibilityLabel={label}
      data={[...options]}
      labelField="label"
      valueField="value"
      value={value}
      placeholder=""
      onChange={option => onChange(option.value)}
      disable={disabled}
      style={[styles.box, disabled && styles.disabled]}
      containerStyle={styles.list}
      fontFamily={theme.fontFamily.regular}
      selectedTextStyle={styles.text}
      itemTextStyle={styles.text}
      activeColor={theme.color.gray4}
    />
  </View>
);

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  label: {marginBottom: spacing.tiny, fontFamily: fontFamily.semiBold},
  box: {minHeight: 48, paddingHorizontal: spacing.mini, borderWidth: 1, borderRadius: 8, borderColor: color.gray3},
  disabled: {backgroundColor: color.gray4},
  list: {borderRadius: 8},
  text: {fontSize: fontSizes.kilo, color: color.navy},
});
