import {createSelector} from 'reselect';
import {getMinute, getNow} from '@/core/dates';
import {keepingSame} from '@/core/keepSame';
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

/** The shifts with their slots. Each slot holds its role, clock records and shift record in place of their ids. */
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

/**
 * Makes a selector for the signed-in user's shifts that have not ended yet. `add` says what they hold of the user's
 * slot.
 */
const upcomingWith = <Added extends object>(add: (slot: ShiftSlot) => Added) =>
  createSelector(
    [sltShifts, sltOwnShiftIds, sltShiftSlotsGroupedByShiftId, sltCurrUserId, sltCurrOrgId, getMinute],
    keepingSame((shifts, ownIds, slots, uid, orgId): Record<string, Shift & Added> =>
      Object.fromEntries(
        Object.values(shifts).flatMap(shift => {
          const own = slots[shift.id]?.find(({userId}) => userId === uid);
          const isStillOwn = own && (!ownIds || ownIds.includes(shift.id));
          const isListed = isStillOwn && shift.organisationId === orgId && Date.parse(shift.timeEnd) > getNow();
          return isListed ? [[shift.id, {...shift, ...add(own)}]] : [];
        }),
      ),
    ),
  );
/** @public The same shifts with only the id of the user's slot. */
export const sltUpcomingShiftsWithShiftSlotIds = upcomingWith(({id}) => ({assignedShiftSlotId: id}));
export const sltUpcomingShiftsWithShiftSlots = upcomingWith(ShiftSlot => ({ShiftSlot}));

type OfSlot = {shiftSlotId: string};
const getShiftByShiftSlotId = (state: RootState, properties: OfSlot) =>
  sltShiftById(state, {shiftId: sltShiftSlotById(state, properties).shiftId ?? ''});
/** @public The break of a slot, in minutes: its own or that of its shift. */
export const getShiftSlotBreakByShiftSlotId = (state: RootState, properties: OfSlot) => {
  const shift = getShiftByShiftSlotId(state, properties);
  return shift ? getSlotBreakTime(shift.breakTime, sltShiftSlotById(state, properties).breakOverride) : 0;
};
