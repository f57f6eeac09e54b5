import type {ReactNode} from 'react';
import {UserAvatar} from '@/common/avatars/UserAvatar';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {longDateTimeDisplay} from '@/core/dates';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {sltUserByIdOrCurrUser} from '@/store/team/selectors';
import {getFullName} from '@/store/team/users';
import {PersonRow} from './PersonRow';

interface UserRowProps {
  userId: string;
  /** An ISO text. */
  time?: string | null;
  children?: ReactNode;
}

/** A member of the staff, with a time in the organisation's time zone. */
export const UserRow = ({userId, time, children}: UserRowProps) => {
  const user = useTypedCachedSelector(sltUserByIdOrCurrUser, {userId});
  const momenttz = useTypedSelector(makeOrgMomenttz);
  return (
    <PersonRow
      avatar={<UserAvatar user={user} size={45} />}
      name={getFullName(user)}
      time={time ? longDateTimeDisplay(momenttz(time)) : undefined}
    >
      {children}
    </PersonRow>
  );
};
