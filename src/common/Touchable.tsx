import {Pressable, type PressableProps, type StyleProp, type ViewStyle} from 'react-native';

export interface TouchableProps extends Omit<PressableProps, 'style'> {
  style?: StyleProp<ViewStyle>;
}

/** The area to press that every control is made of. It dims while it is pressed. Don't put one inside another. */
export const Touchable = ({style, accessibilityRole = 'button', ...others}: TouchableProps) => (
  <Pressable
    accessibilityRole={accessibilityRole}
    style={({pressed}) => [pressed && {opacity: 0.6}, style]}
    {...others}
  />
);
