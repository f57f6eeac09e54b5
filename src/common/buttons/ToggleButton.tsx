import {StyleSheet} from 'react-native';
import {Icon, type IconName} from '../Icon';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';

interface ToggleButtonProps {
  /** Identifies the choice. It is also the text of the button, unless there is a `label`. */
  name: string;
  label?: string;
  isSelected: boolean;
  iconName?: IconName;
  disabled?: boolean;
  onPress: (name: string) => void;
}

/** One of several choices. Any number of them can be selected. */
export const ToggleButton = ({
  name,
  label = name,
  isSelected,
  iconName,
  disabled = false,
  onPress,
}: ToggleButtonProps) => (
  <Touchable
    aria-selected={isSelected}
    disabled={disabled}
    hitSlop={{top: 5, bottom: 5, left: 4, right: 4}}
    onPress={() => onPress(name)}
    style={[styles.button, isSelected && styles.selected, disabled && styles.disabled]}
  >
    {iconName && <Icon name={iconName} size={14} color={theme.color.gray2} />}
    <Text numberOfLines={1} style={[styles.text, isSelected && styles.selectedText]}>
      {label}
    </Text>
  </Touchable>
);

const {color, fontFamily} = theme;
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    width: 100,
    height: 30,
    marginRight: 8,
    marginBottom: 10,
    paddingHorizontal: 4,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: color.gray3,
  },
  selected: {borderColor: color.turquoise},
  disabled: {opacity: 0.3},
  text: {flexShrink: 1, fontFamily: fontFamily.semiBold, color: color.gray2},
  selectedText: {color: color.turquoise},
});
