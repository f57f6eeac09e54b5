import type {ComponentProps} from 'react';
import {timeToFromDiffDisplay} from '../../core/dates';
import {useTypedCachedSelector, useTypedSelector} from '../../core/storeAccess';
import type {Shift} from '../../store/entities/shifts';
import type {ShiftSlot} from '../../store/entities/shiftSlots';
import {makeOrgMomenttz} from '../../store/selectors/orgTime';
import {getSchedBreakMins, isAutoApproveShift} from '../../store/selectors/shiftUtilities';
import {sltUserByIdOrCurrUser} from '../../team/state/selectors';
import {ShiftSlotAvatar} from './ShiftSlotAvatar';

interface StoredSlotAvatarProps extends Pick<
  ComponentProps<typeof ShiftSlotAvatar>,
  'isTimecard' | 'roleName' | 'label' | 'onEditScheduleTime'
> {
  slot: Partial<ShiftSlot>;
  shift: Partial<Shift>;
}

/** Whose slot it is, and when, as it was planned. */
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
