import {StyleSheet} from 'react-native';
import {Icon, type IconName} from '../Icon';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';

interface BoxButtonProps {
  /** The value. */
  text: string;
  textColor?: string;
  /** Names the field for those who can't see it. */
  label: string;
  icon: IconName;
  isInvalid?: boolean;
  /** Missing when the value can't be changed. */
  onPress?: () => void;
}

/** Looks like a field of a form. It shows a value, and a press opens the place where the user chooses another one. */
export const BoxButton = ({text, textColor, label, icon, isInvalid, onPress}: BoxButtonProps) => (
  <Touchable
    accessibilityLabel={`${label}, ${text}`}
    disabled={!onPress}
    onPress={onPress}
    style={[styles.box, isInvalid && styles.invalid, !onPress && styles.disabled]}
  >
    <Text style={[styles.text, textColor ? {color: textColor} : null]}>{text}</Text>
    <Icon name={icon} size={20} />
  </Touchable>
);

const {color, spacing} = theme;
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.tiny,
    minHeight: 50,
    paddingHorizontal: spacing.mini,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: color.gray3,
  },
  invalid: {borderColor: color.red},
  disabled: {backgroundColor: color.gray4},
  text: {flexShrink: 1},
});
