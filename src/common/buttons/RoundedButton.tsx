import {StyleSheet, type StyleProp, type TextStyle, type ViewStyle} from 'react-native';
import {named, type ValueOf} from '@/core/named';
import {Icon, type IconProps} from '../Icon';
import {DEPRECATED_UNSELECTED_GREY} from '../styleConstants';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';

export const ButtonStatus = named('PRIMARY', 'SECONDARY', 'DISABLED', 'REJECTED', 'GRAY');
export type ButtonStatus = ValueOf<typeof ButtonStatus>;

const {turquoise, white, red, gray1, gray3} = theme.color;
/** Fill, border and text of each status. */
const looks: Record<ButtonStatus, readonly [fill: string, border: string, text: string]> = {
  PRIMARY: [turquoise, turquoise, white],
  SECONDARY: [white, turquoise, turquoise],
  DISABLED: [DEPRECATED_UNSELECTED_GREY, DEPRECATED_UNSELECTED_GREY, white],
  REJECTED: [red, red, white],
  GRAY: [white, gray3, gray1],
};

interface RoundedButtonProps {
  text: string;
  status?: ButtonStatus;
  onPress?: () => void;
  /** Called when a button with the status DISABLED is pressed, to tell the user why it does nothing. */
  onDisabledPress?: () => void;
  disabled?: boolean;
  long?: boolean;
  autoLength?: boolean;
  iconProps?: IconProps;
  /** The most lines that the label may have: the rest is cut off. By default the button grows with its label. */
  textLineNumber?: number;
  adjustsFontSizeToFit?: boolean;
  style?: StyleProp<ViewStyle>;
  fontStyle?: StyleProp<TextStyle>;
}

/** The call to action of modals and forms. */
export const RoundedButton = ({
  text,
  status = ButtonStatus.PRIMARY,
  onPress,
  onDisabledPress,
  disabled = false,
  long,
  autoLength,
  iconProps,
  textLineNumber,
  adjustsFontSizeToFit,
  style,
  fontStyle,
}: RoundedButtonProps) => {
  const [fill, border, ink] = looks[status];
  const isOff = status === ButtonStatus.DISABLED;
  const press = isOff ? onDisabledPress : disabled ? undefined : onPress;
  return (
    <Touchable
      onPress={press}
      disabled={!press && (disabled || isOff)}
      aria-disabled={disabled || isOff}
      testID={`RoundedButton-${text}`}
      style={[
        styles.button,
        {backgroundColor: fill, borderColor: border},
        disabled && styles.disabled,
        long ? styles.long : autoLength && styles.autoLength,
        style,
      ]}
    >
      {iconProps && <Icon size={18} color={ink} {...iconProps} />}
      <Text
        numberOfLines={textLineNumber}
        adjustsFontSizeToFit={adjustsFontSizeToFit}
        style={[styles.text, {color: ink}, long && styles.longText, fontStyle]}
      >
        {text}
      </Text>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
    gap: 8,
    width: 210,
    maxWidth: '100%',
    minHeight: 44,
    paddingVertical: 6,
    paddingHorizontal: 16,
    borderWidth: 2,
    borderRadius: 57,
  },
  disabled: {opacity: 0.5},
  long: {width: 224},
  autoLength: {width: 'auto', paddingHorizontal: 30},
  text: {flexShrink: 1, fontFamily: theme.fontFamily.bold, textAlign: 'center'},
  longText: {fontFamily: theme.fontFamily.semiBold, fontSize: theme.fontSizes.milli},
});
