import type {StyleProp, TextStyle} from 'react-native';
import {firstValue} from '@/core/values';
import {getRoles} from '@/store/team/selectors';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {Text} from '../Text';

const NO_BREAK = '\u00a0';

/** The line keeps its place until the roles have come. Those of another organisation never do. */
export const RoleName = ({roleId, style}: {roleId: string; style?: StyleProp<TextStyle>}) => {
  const roles = useTypedSelector(getRoles);
  return (
    <Text numberOfLines={1} style={style}>
      {roles[roleId]?.name ?? (firstValue(roles) ? '' : NO_BREAK)}
    </Text>
  );
};
