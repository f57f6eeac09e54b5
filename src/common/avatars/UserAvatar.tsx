import type {User} from '@/model/user';
import {getFullName, getPhotoUrl, isUnnamed} from '@/store/team/users';
import {theme} from '../theme';
import {BaseAvatar} from './BaseAvatar';

export interface UserAvatarProps {
  /** Missing, or without a name, for somebody unknown. */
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
