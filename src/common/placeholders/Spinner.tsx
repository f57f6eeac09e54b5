import {ActivityIndicator, View, type ViewStyle} from 'react-native';
import {theme} from '../theme';

interface SpinnerProps {
  color?: string;
  size?: 'large' | 'small' | number;
  height?: number;
  style?: ViewStyle;
}

export const Spinner = ({color, size = 'large', height = 80, style}: SpinnerProps) => (
  <View style={[{height, justifyContent: 'center', alignItems: 'center'}, style]}>
    <ActivityIndicator size={size} color={color || theme.color.turquoise} accessibilityLabel="Loading" />
  </View>
);
