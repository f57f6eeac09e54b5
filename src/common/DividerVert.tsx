import type {StyleProp, TextStyle} from 'react-native';
import {Text} from './Text';
import {theme} from './theme';

/** Separates two values on one line. */
export const DividerVert = ({style}: {style?: StyleProp<TextStyle>}) => (
  <Text style={[{fontSize: 18, color: theme.color.gray1}, style]}> | </Text>
);
