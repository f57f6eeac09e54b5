import {createSelector} from 'reselect';
import type {Shift} from '@/model/shift';
import type {ShiftSlot} from '@/model/shiftSlot';
import {sltCurrOrgId, sltCurrUserId} from '@/store/auth/selectors';
import type {RootState} from '@/store/rootReducer';
import {getRoles} from '@/store/team/selectors';
import {recordsOf, sltClockRecords} from '@/store/timesheet/timecard/clockRecordSelectors';
import {getShiftRecords} from '@/store/timesheet/timecard/shiftRecordSelectors';
import {getSlotBreakTime} from './scheduledBreaks';
import {sltOwnShiftIds, sltShiftById, sltShifts} from './shiftSelectors';
import {sltShiftSlotById, sltShiftSlotsGroupedByShiftId} from './shiftSlotSelectors';

/** Shifts with all that hangs on their slots in place of the ids. */
export const sltFilledShiftsWEntities = createSelector(
  [sltShifts, sltShiftSlotsGroupedByShiftId, sltClockRecords, getRoles, getShiftRecords],
  (shifts, slots, clockRecords, roles, shiftRecords) =>
    Object.fromEntries(
      Object.values(shifts).map(shift => [
        shift.id,
        {
          ...shift,
          ShiftSlots: (slots[shift.id] ?? []).map(slot => ({
            ...slot,
            ClockRecords: recordsOf(slot, clockRecords),
            Role: roles[slot.Role ?? slot.roleId],
            ShiftRecord: shiftRecords[slot.ShiftRecord ?? ''],
          })),
        },
      ]),
    ),
);

/** The shifts still to end in which the signed-in user has a slot. */
const upcomingWith = <Added extends object>(add: (slot: ShiftSlot) => Added) =>
  createSelector(
    [sltShifts, sltOwnShiftIds, sltShiftSlotsGroupedByShiftId, sltCurrUserId, sltCurrOrgId],
    (shifts, ownIds, slots, uid, orgId): Record<string, Shift & Added> =>
      Object.fromEntries(
        Object.values(shifts).flatMap(shift => {
          const own = slots[shift.id]?.find(({userId}) => userId === uid);
          const isStillOwn = own && (!ownIds || ownIds.includes(shift.id));
          const isListed = isStillOwn && shift.organisationId === orgId && Date.parse(shift.timeEnd) > Date.now();
          return isListed ? [[shift.id, {...shift, ...add(own)}]] : [];
        }),
      ),
  );
/** @public With no more of the slot than its id. */
export const sltUpcomingShiftsWithShiftSlotIds = upcomingWith(({id}) => ({assignedShiftSlotId: id}));
export const sltUpcomingShiftsWithShiftSlots = upcomingWith(ShiftSlot => ({ShiftSlot}));

type OfSlot = {shiftSlotId: string};
const getShiftByShiftSlotId = (state: RootState, properties: OfSlot) =>
  sltShiftById(state, {shiftId: sltShiftSlotById(state, properties).shiftId ?? ''});
/** @public The break that counts for a slot. */
export const getShiftSlotBreakByShiftSlotId = (state: RootState, properties: OfSlot) => {
  const shift = getShiftByShiftSlotId(state, properties);
  return shift ? getSlotBreakTime(shift.breakTime, sltShiftSlotById(state, properties).breakOverride) : 0;
};
