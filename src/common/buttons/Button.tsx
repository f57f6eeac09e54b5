import {StyleSheet, type StyleProp, type TextStyle, type ViewStyle} from 'react-native';
import {named, type ValueOf} from '@/core/named';
import {Icon, type IconName} from '../Icon';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';

export const BUTTON_COLORS = named('TURQUOISE', 'YELLOW', 'RED', 'GREY');
/** PRIMARY buttons are filled, SECONDARY ones have only a border. */
export const BUTTON_STYLES = named('PRIMARY', 'SECONDARY');
export const BUTTON_SIZES = named('SMALL', 'MEDIUM', 'FULL');

const {turquoise, yellow, red, gray1, gray3, gray4, white, navy} = theme.color;
const colours = {TURQUOISE: turquoise, YELLOW: yellow, RED: red, GREY: gray4};
/** The text colours of buttons on which neither white nor the button's own colour could be read. */
const darkInks: Partial<Record<keyof typeof colours, string>> = {YELLOW: navy, GREY: gray1};

interface ButtonProps {
  text: string;
  color?: ValueOf<typeof BUTTON_COLORS>;
  type?: ValueOf<typeof BUTTON_STYLES>;
  size?: ValueOf<typeof BUTTON_SIZES>;
  onPress?: () => void;
  disabled?: boolean;
  uppercase?: boolean;
  iconLeft?: IconName;
  iconRight?: IconName;
  noBottomBorder?: boolean;
  accessibilityLabel?: string;
  /** Read out after the label. */
  'aria-valuetext'?: string;
  testID?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** The rectangular button of bars and lists. */
export const Button = ({
  text,
  color = BUTTON_COLORS.TURQUOISE,
  type = BUTTON_STYLES.PRIMARY,
  size,
  onPress,
  disabled,
  uppercase,
  iconLeft,
  iconRight,
  noBottomBorder,
  accessibilityLabel,
  'aria-valuetext': value,
  testID,
  style,
  textStyle,
}: ButtonProps) => {
  const isFilled = type === BUTTON_STYLES.PRIMARY;
  const fill = disabled ? gray4 : colours[color];
  const ink = disabled ? gray3 : (darkInks[color] ?? (isFilled ? white : fill));
  return (
    <Touchable
      onPress={onPress}
      disabled={disabled}
      accessibilityLabel={accessibilityLabel}
      aria-valuetext={value}
      testID={testID}
      style={[
        styles.button,
        {borderColor: fill, backgroundColor: isFilled || disabled ? fill : white},
        !isFilled && styles.bordered,
        size && styles[size],
        noBottomBorder && styles.noBottomBorder,
        style,
      ]}
    >
      {iconLeft && <Icon name={iconLeft} size={24} color={ink} />}
      <Text
        style={[
          styles.text,
          size && size !== BUTTON_SIZES.SMALL && styles.largeText,
          uppercase && styles.uppercase,
          {color: ink},
          textStyle,
        ]}
      >
        {text}
      </Text>
      {iconRight && <Icon name={iconRight} size={24} color={ink} />}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: theme.spacing.tiny,
    minHeight: 44,
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderWidth: 2,
  },
  bordered: {borderRadius: 5},
  SMALL: {alignSelf: 'center', minWidth: 80},
  MEDIUM: {alignSelf: 'center', minHeight: 50, minWidth: 120},
  FULL: {flex: 1, minHeight: 50, borderRadius: 0},
  noBottomBorder: {borderBottomWidth: 0},
  text: {flexShrink: 1, fontFamily: theme.fontFamily.bold, textAlign: 'center'},
  largeText: {fontSize: theme.fontSizes.kilo},
  uppercase: {textTransform: 'uppercase'},
});
