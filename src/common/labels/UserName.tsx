import type {StyleProp, TextStyle} from 'react-native';
import {sltUserByIdOrCurrUser} from '@/store/team/selectors';
import {getFullName} from '@/store/team/users';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {Text} from '../Text';

export const UserName = ({userId, style}: {userId: string; style?: StyleProp<TextStyle>}) => (
  <Text style={style}>{getFullName(useTypedSelector(state => sltUserByIdOrCurrUser(state, {userId})))}</Text>
);
