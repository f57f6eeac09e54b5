import {useTranslation} from 'react-i18next';
import {ActivityIndicator, View, type ViewStyle} from 'react-native';
import {theme} from '../theme';

interface SpinnerProps {
  color?: string;
  size?: 'large' | 'small' | number;
  height?: number;
  style?: ViewStyle;
}

export const Spinner = ({color, size = 'large', height = 80, style}: SpinnerProps) => {
  const {t} = useTranslation();
  return (
    <View style={[{height, justifyContent: 'center', alignItems: 'center'}, style]}>
      <ActivityIndicator size={size} color={color || theme.color.turquoise} accessibilityLabel={t('Loading')} />
    </View>
  );
};
