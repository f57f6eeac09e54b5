import type {Moment, MomentInput} from 'moment';
import {getDateKey, momentFromDateKey, timeDisplay, type DateKey, type OrgMomenttz} from '@/core/dates';
import type {Records} from '@/core/entitySlice';
import {groupBy} from '@/core/values';
import type {Shift} from '@/model/shift';
import {SLOT_STATUSES, type ShiftSlot, type SlotStatus} from '@/model/shiftSlot';
import type {ShiftWithEntities} from './shiftSelectors';

// What the schedule's screens and forms count and choose, in pure functions.

const DEFAULT_HOURS_TEXT = '-';
/** Translated with the organisation's lock date. */
export const TIMESHEET_LOCK_MESSAGE = 'Schedule and Timesheet that come on or before {{date}} are locked from edits';

/** A person's hours of the week, to two decimal places. */
export const formatParttimeHourDisplay = (hours: Records<{hoursAssigned: number}>, userId: string) => {
  const {hoursAssigned} = hours[userId] ?? {};
  return hoursAssigned === undefined ? DEFAULT_HOURS_TEXT : String(Math.round(hoursAssigned * 100) / 100);
};

/** 2/3 when somebody sits on two of three seats. */
export const shiftPeopleCounter = (slots: readonly Pick<ShiftSlot, 'userId'>[]) =>
  `${slots.filter(({userId}) => userId).length}/${slots.length}`;

/** The roles of a shift, each with its seats. */
export const batchShiftSlotsIntoRoles = ({ShiftSlots = []}: {ShiftSlots?: Readonly<ShiftWithEntities['ShiftSlots']>}) =>
  Object.values(groupBy(ShiftSlots, ({roleId}) => roleId)).flatMap(slots => {
    const role = slots[0]?.Role;
    return role ? [{...role, ShiftSlots: slots}] : [];
  });
/** As the role counter of the shift forms takes them. */
export const formatIntoRoles = (roles: ReturnType<typeof batchShiftSlotsIntoRoles>) =>
  roles.map(role => ({...role, count: role.ShiftSlots.length}));

/** Of several marks of one assignment the gravest is shown. */
export const getPrioritizedScheduleStatus = (
  isForced?: boolean,
  hasClash?: boolean,
  hasTiming?: boolean,
  isSupport?: boolean,
): SlotStatus | undefined => {
  if (hasClash) return SLOT_STATUSES.CLASH;
  if (hasTiming) return SLOT_STATUSES.TIMING;
  if (isSupport) return SLOT_STATUSES.SUPPORT;
  return isForced ? SLOT_STATUSES.MANUAL : undefined;
};

/** The first time and the same time on each day after it, up to the last. */
export const getWeekRange = (first: Moment, last: Moment): readonly Moment[] => {
  const range: Moment[] = [];
  for (let day = first.clone(); !day.isAfter(last); day = day.clone().add(1, 'day')) range.push(day);
  return range;
};

/** How many days of the shown week are locked, with the day of the organisation's lock date; below 1 none is. */
export const getNumLockedColumns = (weekStart: Moment, lockDate: MomentInput, momenttz: OrgMomenttz) =>
  lockDate
    ? momentFromDateKey(getDateKey(momenttz(lockDate))).diff(momentFromDateKey(getDateKey(weekStart)), 'days') + 1
    : -1;

interface ShiftsByDay {
  currSectionShiftsByDays: readonly (readonly Shift[])[];
  otherSectionShiftsByDays: readonly (readonly Shift[])[];
}

/** The person's slot of that day in a shift at the same hours and of the same colour. */
export const checkAssignedShiftAgainstShiftTiming = <Slot extends Pick<ShiftSlot, 'shiftId'>>({
  shiftsByDay: {currSectionShiftsByDays, otherSectionShiftsByDays},
  shift,
  shiftSlotsByDayForUser,
  dateKey,
  momenttz,
}: {
  shiftsByDay: ShiftsByDay;
  shift: Pick<Shift, 'timeStart' | 'timeEnd' | 'color'>;
  /** From Monday on. */
  shiftSlotsByDayForUser: readonly (readonly Slot[])[];
  dateKey: DateKey;
  momenttz: OrgMomenttz;
}): Slot | undefined => {
  const weekday = momentFromDateKey(dateKey).isoWeekday() - 1;
  const timingOf = ({timeStart, timeEnd, color}: typeof shift) =>
    [timeDisplay(momenttz(timeStart)), timeDisplay(momenttz(timeEnd)), color].join();
  const alike = [...(currSectionShiftsByDays[weekday] ?? []), ...(otherSectionShiftsByDays[weekday] ?? [])]
    .filter(other => timingOf(other) === timingOf(shift))
    .map(({id}) => id);
  return shiftSlotsByDayForUser[weekday]?.find(({shiftId}) => alike.includes(shiftId));
};
