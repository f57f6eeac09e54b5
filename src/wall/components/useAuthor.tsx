import {UserAvatar} from '../../common/avatars/UserAvatar';
import {LogoMark} from '../../common/pictures/LogoMark';
import {useTypedCachedSelector} from '../../core/storeAccess';
import {sltUserByOrgUserDetailId} from '../../team/state/selectors';
import {getFullName} from '../../team/state/users';
import {SYSTEM_AUTHOR} from '../state/wallPosts';

/** The name and the picture of whoever has written something on the wall: a member of the staff, or the service. */
export const useAuthor = (authorId: string, size: number) => {
  const user = useTypedCachedSelector(sltUserByOrgUserDetailId, {orgUserDetailId: authorId});
  return authorId === SYSTEM_AUTHOR
    ? {name: SYSTEM_AUTHOR, avatar: <LogoMark size={size} />}
    : {name: getFullName(user), avatar: <UserAvatar user={user} size={size} />};
};
