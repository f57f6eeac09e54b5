import {sltUserByIdOrCurrUser} from '@/store/team/selectors';
import {useTypedCachedSelector} from '../hooks/useTypedSelector';
import {UserAvatar, type UserAvatarProps} from './UserAvatar';

/** The avatar of a member of the staff. It finds the person in the store, unless it is given a `user`. */
export const UserIdAvatar = ({userId, ...others}: UserAvatarProps & {userId: string}) => {
  const user = useTypedCachedSelector(sltUserByIdOrCurrUser, {userId});
  return <UserAvatar user={user} {...others} />;
};
