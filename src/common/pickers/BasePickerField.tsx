import {useRef} from 'react';
import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet, type ScrollViewProps, type StyleProp, type TextStyle} from 'react-native';
import {Dropdown, type IDropdownRef} from 'react-native-element-dropdown';
import {showToast} from '@/core/toast';
import {Text} from '../Text';
import {theme} from '../theme';

export interface PickerItem {
  label: string;
  disabled?: boolean;
  /** Tells why a disabled item can't be chosen. */
  disabledFeedback?: string;
}

interface BasePickerFieldProps {
  /** The items by their value, which `onChange` receives. They are listed in this order. */
  items: Readonly<Record<string, PickerItem>>;
  /** Null when the choice is cleared. */
  onChange: (value: string | null) => void;
  onClear?: () => void;
  selectedValue?: string | null;
  /** Shown while nothing is selected. */
  defaultValue?: string;
  placeholder?: string;
  placeholderStyle?: StyleProp<TextStyle>;
  disabled?: boolean;
  isInvalid?: boolean;
  /** Adds an item at the top that clears the choice. */
  clearable?: boolean;
  accessibilityLabel?: string;
}

/** In a browser, a list inside another list doesn't scroll by itself. With this, the choices do. */
const ownScroll = {renderScrollComponent: (props: ScrollViewProps) => <ScrollView {...props} />};

/** A field that opens a list below it, from which the user chooses one item. */
export const BasePickerField = ({
  items,
  onChange,
  onClear,
  selectedValue,
  defaultValue,
  placeholder = '',
  placeholderStyle,
  disabled,
  isInvalid,
  clearable,
  accessibilityLabel,
}: BasePickerFieldProps) => {
  const {t} = useTranslation();
  const list = useRef<IDropdownRef>(null);
  const entries: (PickerItem & {value: string | null})[] = Object.entries(items).map(([value, item]) => {
    if (value) return {...item, value};
    throw new TypeError(
      `Empty or falsy key detected in dropdown items. Keys must be non-empty strings. Found key: "${value}"`,
    );
  });
  if (clearable && selectedValue) entries.unshift({label: t('Clear Selection'), value: null});

  const choose = ({value, disabled: isOff, disabledFeedback}: (typeof entries)[number]) => {
    if (isOff) return disabledFeedback && showToast(disabledFeedback);
    list.current?.close();
    onChange(value);
    if (value === null) onClear?.();
  };
  return (
    <Dropdown
      ref={list}
      accessibilityLabel={accessibilityLabel}
      data={entries}
      labelField="label"
      valueField="value"
      value={selectedValue && selectedValue in items ? selectedValue : defaultValue}
      // the field shows a new choice only when its owner passes that back as `selectedValue`
      confirmSelectItem
      onConfirmSelectItem={choose}
      onChange={choose}
      placeholder={placeholder}
      placeholderStyle={[styles.placeholder, placeholderStyle]}
      disable={disabled}
      maxHeight={200}
      flatListProps={ownScroll}
      style={[styles.field, isInvalid && styles.invalid, disabled && styles.disabled]}
      containerStyle={styles.list}
      fontFamily={theme.fontFamily.medium}
      selectedTextStyle={styles.selected}
      renderItem={({label, disabled: isOff}: PickerItem) => (
        <Text style={[styles.item, isOff && styles.off]}>{label}</Text>
      )}
      activeColor={theme.color.gray4}
    />
  );
};

const {color, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  field: {minHeight: 50, paddingHorizontal: spacing.mini, borderWidth: 1, borderRadius: 8, borderColor: color.gray3},
  invalid: {borderColor: color.red},
  disabled: {backgroundColor: color.gray4},
  list: {borderRadius: 8},
  placeholder: {fontSize: fontSizes.base, color: color.gray2},
  selected: {fontSize: fontSizes.base, color: color.turquoise},
  item: {padding: spacing.small},
  off: {color: color.gray2},
});
