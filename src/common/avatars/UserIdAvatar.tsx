import {sltUserByIdOrCurrUser} from '@/store/team/selectors';
import {useTypedCachedSelector} from '../hooks/useTypedSelector';
import {UserAvatar, type UserAvatarProps} from './UserAvatar';

/** The avatar of a person of the staff list. A `user` that the caller knows wins over it. */
export const UserIdAvatar = ({userId, ...others}: UserAvatarProps & {userId: string}) => {
  const user = useTypedCachedSelector(sltUserByIdOrCurrUser, {userId});
  return <UserAvatar user={user} {...others} />;
};
