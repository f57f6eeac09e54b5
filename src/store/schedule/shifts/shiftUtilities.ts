import {createSelector} from 'reselect';
import {getDateKey, type OrgMomenttz} from '@/core/dates';
import {by} from '@/core/values';
import type {Shift} from '@/model/shift';
import type {ShiftSlot} from '@/model/shiftSlot';
import {sltCurrOrgId, sltCurrUserId} from '@/store/auth/selectors';
import {isAutoApprove} from '@/store/profile/sectionSelectors';
import type {RootState} from '@/store/rootReducer';
import {getRoles} from '@/store/team/selectors';
import {recordsOf, sltClockRecords} from '@/store/timesheet/timecard/clockRecordSelectors';
import {getShiftRecords} from '@/store/timesheet/timecard/shiftRecordSelectors';
import {sltOwnShiftIds, sltShiftById, sltShifts} from './shiftSelectors';
import {sltShiftSlotById, sltShiftSlotsGroupedByShiftId} from './shiftSlotSelectors';

// Breaks, in minutes: a slot may have one of its own, also none at all

type Minutes = number | null | undefined;
export const getSlotBreakTime = (breakTime: Minutes, breakOverride: Minutes) => breakOverride ?? breakTime;
export const getSchedBreakMins = (slot: Partial<ShiftSlot>, shift: Partial<Shift>) =>
  getSlotBreakTime(shift.breakTime, slot.breakOverride) || 0;
export const getSchedBreakHrs = (slot: Partial<ShiftSlot>, shift: Partial<Shift>) =>
  getSchedBreakMins(slot, shift) / 60;

type Timed = {timeStart: string; timeEnd: string};

/** Tells a slot from a shift. */
export const isShiftSlot = (record?: object | null): record is ShiftSlot => {
  const {shiftId, timeStart}: Partial<ShiftSlot> = record ?? {};
  return Boolean(shiftId && timeStart);
};

const [ENDED, ONGOING, UPCOMING] = [0, 1, 2];
export const getStatus = ({timeStart, timeEnd}: Timed) => {
  const now = Date.now();
  if (Date.parse(timeEnd) < now) return ENDED;
  return Date.parse(timeStart) < now ? ONGOING : UPCOMING;
};
export const compareByStatus = (first: number, second: number) => first - second;
export const compareByTimeStart = by<Partial<Timed>>(
  ({timeStart = ''}) => Date.parse(timeStart),
  ({timeEnd = ''}) => Date.parse(timeEnd),
);
export const getDateKeyOfShift = ({timeStart}: Timed, momenttz: OrgMomenttz) => getDateKey(momenttz(timeStart));
export const isAutoApproveShift = ({attendanceMethod}: Partial<Shift>) => isAutoApprove(attendanceMethod);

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
