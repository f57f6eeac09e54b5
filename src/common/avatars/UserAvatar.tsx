import type {User} from '@/model/user';
import {getFullName, getPhotoUrl, isUnnamed} from '@/store/team/users';
import {theme} from '../theme';
import {BaseAvatar} from './BaseAvatar';

export interface UserAvatarProps {
  /** May be missing or have no name: the avatar is then a black disc with a question mark. */
  user?: Partial<User>;
  size: number;
  hideDefaultName?: boolean;
}

export const UserAvatar = ({user, size, hideDefaultName = false}: UserAvatarProps) => (
  <BaseAvatar
    {...(isUnnamed(user) ? {color: theme.color.black} : {name: getFullName(user)})}
    defaultName={hideDefaultName ? '' : '?'}
    src={getPhotoUrl(user)}
    size={size}
  />
);
