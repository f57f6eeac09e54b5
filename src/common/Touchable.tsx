import {Pressable, type PressableProps, type StyleProp, type ViewStyle} from 'react-native';

export interface TouchableProps extends Omit<PressableProps, 'style'> {
  style?: StyleProp<ViewStyle>;
}

/** What every control is made of: an area to press, which dims under the finger. Not for the inside of another one. */
export const Touchable = ({style, ...others}: TouchableProps) => (
  <Pressable accessibilityRole="button" style={({pressed}) => [pressed && {opacity: 0.6}, style]} {...others} />
);
