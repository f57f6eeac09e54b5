import {sltUserByOrgUserDetailId} from '@/store/team/selectors';
import {getFullName} from '@/store/team/users';
import {SYSTEM_AUTHOR} from '@/store/wall/wallPosts';
import {useTypedCachedSelector} from '../hooks/useTypedSelector';
import {LogoMark} from '../pictures/LogoMark';
import {UserAvatar} from './UserAvatar';

/** The name and the picture of whoever has written something on the wall: a member of the staff, or the service. */
export const useAuthor = (authorId: string, size: number) => {
  const user = useTypedCachedSelector(sltUserByOrgUserDetailId, {orgUserDetailId: authorId});
  return authorId === SYSTEM_AUTHOR
    ? {name: SYSTEM_AUTHOR, avatar: <LogoMark size={size} />}
    : {name: getFullName(user), avatar: <UserAvatar user={user} size={size} />};
};
