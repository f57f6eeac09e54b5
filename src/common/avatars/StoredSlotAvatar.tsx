import type {ComponentProps} from 'react';
import {timeToFromDiffDisplay} from '@/core/dates';
import type {Shift} from '@/model/shift';
import type {ShiftSlot} from '@/model/shiftSlot';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {getSchedBreakMins} from '@/store/schedule/shifts/scheduledBreaks';
import {isAutoApproveShift} from '@/store/schedule/shifts/shiftSelectors';
import {sltUserByIdOrCurrUser} from '@/store/team/selectors';
import {useTypedCachedSelector, useTypedSelector} from '../hooks/useTypedSelector';
import {ShiftSlotAvatar} from './ShiftSlotAvatar';

interface StoredSlotAvatarProps extends Pick<
  ComponentProps<typeof ShiftSlotAvatar>,
  'isTimecard' | 'roleName' | 'label' | 'onEditScheduleTime'
> {
  slot: Partial<ShiftSlot>;
  shift: Partial<Shift>;
}

/** The person, times and break of a slot as they were planned. It finds the person in the store. */
export const StoredSlotAvatar = ({slot, shift, ...others}: StoredSlotAvatarProps) => {
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const user = useTypedCachedSelector(sltUserByIdOrCurrUser, {userId: slot.userId ?? ''});
  const {timeStart = '', timeEnd = '', breakTimeStart, breakTimeEnd} = slot;
  const isScheduledBreak = Boolean(breakTimeStart && breakTimeEnd);
  return (
    <ShiftSlotAvatar
      {...others}
      {...{user, momenttz, timeStart, timeEnd, isScheduledBreak}}
      breakOverride={getSchedBreakMins(slot, shift)}
      scheduledBreakTime={
        isScheduledBreak ? timeToFromDiffDisplay(momenttz(breakTimeStart), momenttz(breakTimeEnd)) : undefined
      }
      isAutoApprove={isAutoApproveShift(shift)}
    />
  );
};
