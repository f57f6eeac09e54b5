/*
 * Puts a title above a `BasePickerField` and hands it the options as an object keyed by their
 * values.
 */
import {StyleSheet, View} from 'react-native';
import {Text} from '../Text';
import {theme} from '../theme';
import {BasePickerField} from './BasePickerField';

interface DropdownFieldProps<Value extends string> {
  label: string;
  /**
   * Values should be unique: of two options with the same value, the object keeps the last.
   */
  options: readonly {label: string; value: Value}[];
  value?: Value;
  /**
   * The chosen key arrives as a plain string and is cast back to `Value`.
   */
  onChange: (value: Value) => void;
  disabled?: boolean;
}

/** A field with a title, from whose short list one option is always chosen. */
export const DropdownField = <Value extends string>({
  label,
  options,
  value,
  onChange,
  disabled,
}: DropdownFieldProps<Value>) => (
  <View>
    <Text style={styles.label}>{label}</Text>
    <BasePickerField
      label={label}
      items={Object.fromEntries(options.map(option => [option.value, option]))}
      selectedValue={value}
      onChange={chosen => onChange(chosen as Value)}
      disabled={disabled}
    />
  </View>
);

const styles = StyleSheet.create({
  label: {marginBottom: theme.spacing.tiny, fontFamily: theme.fontFamily.semiBold},
});
