import {View, type ViewProps, type ViewStyle} from 'react-native';
import {theme} from './theme';

interface DividerProps extends ViewProps {
  size?: number;
  isVertical?: boolean;
  style?: ViewStyle;
}

export const Divider = ({size = 2, isVertical = false, style, ...others}: DividerProps) => (
  <View
    style={[
      {borderColor: theme.color.gray4},
      isVertical
        ? {height: '100%', width: size, borderLeftWidth: size}
        : {width: '100%', height: size, borderBottomWidth: size},
      style,
    ]}
    {...others}
  />
);
