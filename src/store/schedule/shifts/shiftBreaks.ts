import type {Moment, MomentInput} from 'moment';
import type {OrgMomenttz} from '@/core/dates';
import {getInteger} from '@/core/values';

// Places breaks in their shifts. All lengths are in minutes.

const SIX_HOURS = 360;
const TWELVE_HOURS = 720;

const minutesBetween = (start: Moment, end: Moment) => getInteger(end.diff(start, 'minutes', true));
/** Returns the time that lies some minutes after another. Halves of minutes count. */
const after = (start: Moment, minutes: number) => start.clone().add(minutes * 60, 'seconds');

const centred = (start: Moment, end: Moment, length: number) => {
  const middle = minutesBetween(start, end) / 2;
  return {
    defaultBreakStartTime: after(start, middle - length / 2),
    defaultBreakEndTime: after(start, middle + length / 2),
  };
};

/** Returns the break that a new shift gets: its length depends on the shift's, and it lies in the middle. */
export const getMOMBreakDetailsFromStartEndTime = (start: Moment, end: Moment) => {
  const length = minutesBetween(start, end);
  const defaultBreakDuration = length < SIX_HOURS ? 0 : length <= TWELVE_HOURS ? 30 : 60;
  return {defaultBreakDuration, ...centred(start, end, defaultBreakDuration)};
};

interface Span {
  timeStart?: MomentInput;
  timeEnd?: MomentInput;
}
/** Returns the start and the end of a break in the middle of a slot, on whole minutes. */
export const getBreakStartEndFromShiftSlot = (momenttz: OrgMomenttz, {timeStart, timeEnd}: Span, minutes: number) => {
  const {defaultBreakStartTime, defaultBreakEndTime} = centred(momenttz(timeStart), momenttz(timeEnd), minutes);
  return {
    defaultBreakStartTime: defaultBreakStartTime.seconds(0),
    defaultBreakEndTime: defaultBreakEndTime.seconds(0),
  };
};
export const getBreakStartEndFromShift = (momenttz: OrgMomenttz, shift: Span & {breakTime?: number | string | null}) =>
  getBreakStartEndFromShiftSlot(momenttz, shift, Number(shift.breakTime ?? 0));

export interface ShiftWithBreak {
  timeStart: Moment;
  timeEnd: Moment;
  breakTimeStart: Moment;
  breakTimeEnd: Moment;
}
/**
 * Moves a break to the day on which it lies in its shift, since the shift may have been moved after the break was set.
 */
export const moveBreakIntoShift = ({timeStart, timeEnd, breakTimeStart, breakTimeEnd}: ShiftWithBreak) => {
  const days = [0, 1, -1].find(count =>
    breakTimeStart.clone().add(count, 'days').isBetween(timeStart, timeEnd, undefined, '[)'),
  );
  const move = (time: Moment) => time.clone().add(days ?? 0, 'days');
  return {breakTimeStart: move(breakTimeStart), breakTimeEnd: move(breakTimeEnd)};
};

/**
 * Gives a break a fixed start and end. It keeps those that it had if they lie in the shift; else it goes to the middle.
 */
export const fixBreak = (momenttz: OrgMomenttz, shift: ShiftWithBreak & {breakTime: string}) => {
  const {timeStart, timeEnd} = shift;
  const {breakTimeStart, breakTimeEnd} = moveBreakIntoShift(shift);
  const length = minutesBetween(breakTimeStart, breakTimeEnd);
  if (length && !breakTimeStart.isBefore(timeStart) && !breakTimeEnd.isAfter(timeEnd))
    return {breakTimeStart, breakTimeEnd, breakTime: String(length)};
  const breakTime =
    Number(shift.breakTime) || getMOMBreakDetailsFromStartEndTime(timeStart, timeEnd).defaultBreakDuration;
  const window = getBreakStartEndFromShift(momenttz, {timeStart, timeEnd, breakTime});
  return {
    breakTimeStart: window.defaultBreakStartTime,
    breakTimeEnd: window.defaultBreakEndTime,
    breakTime: String(breakTime),
  };
};

/** Moves the end by a day if needed, so that it lies after the start and at most 24 hours later. */
export const getEndOneDayAfterStart = (start: Moment, end: Moment) => {
  if (!end.isAfter(start)) return end.clone().add(1, 'day');
  return end.diff(start, 'hours', true) > 24 ? end.clone().subtract(1, 'day') : end;
};

/** Puts a time of day on the day on which it lies in the shift. Midnight is always the one after the shift's start. */
export const getStartWithinDates = (picked: Moment, shiftStart: Moment, shiftEnd: Moment) => {
  const midnight = shiftStart.clone().startOf('day').add(1, 'day');
  const [hour, minute] = [picked.hour(), picked.minute()];
  if (hour === 0 && minute === 0) return midnight;
  const nextDay = midnight.clone().set({hour, minute});
  const isWithin = nextDay.isBefore(getEndOneDayAfterStart(shiftStart, shiftEnd));
  return isWithin ? nextDay : shiftStart.clone().startOf('day').set({hour, minute});
};
