import type {StyleProp, TextStyle} from 'react-native';
import {getRoles} from '@/store/team/selectors';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {Text} from '../Text';

const NO_BREAK = '\u00a0'; // keeps the line's place until the name has come

export const RoleName = ({roleId, style}: {roleId: string; style?: StyleProp<TextStyle>}) => (
  <Text numberOfLines={1} style={style}>
    {useTypedSelector(getRoles)[roleId]?.name ?? NO_BREAK}
  </Text>
);
