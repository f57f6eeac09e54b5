import type {StyleProp, TextStyle} from 'react-native';
import {getRoles} from '@/store/team/selectors';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {Text} from '../Text';

export const RoleName = ({roleId, style}: {roleId: string; style?: StyleProp<TextStyle>}) => (
  <Text numberOfLines={1} style={style}>
    {useTypedSelector(getRoles)[roleId]?.name ?? ''}
  </Text>
);
