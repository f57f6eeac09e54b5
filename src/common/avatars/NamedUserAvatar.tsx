import {StyleSheet, View} from 'react-native';
import type {User} from '@/model/user';
import {sltUserById} from '@/store/team/selectors';
import {useTypedCachedSelector} from '../hooks/useTypedSelector';
import {Text} from '../Text';
import {theme} from '../theme';
import {UserAvatar} from './UserAvatar';

/** The avatar of a member of the staff, with the first name below it. */
export const NamedUserAvatar = ({userId, size}: {userId: string; size: number}) => {
  const user = useTypedCachedSelector(sltUserById, {userId});
  return <AvatarComponent user={user} size={size} subtitle={user.firstName ?? ''} />;
};

const AvatarComponent = ({user, size, subtitle}: {user: Partial<User>; size: number; subtitle: string}) => (
  <View style={styles.column}>
    <UserAvatar user={user} size={size} />
    <Text numberOfLines={1} style={styles.name}>
      {subtitle}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  column: {alignItems: 'center'},
  name: {fontSize: 12, color: theme.color.gray2},
});
