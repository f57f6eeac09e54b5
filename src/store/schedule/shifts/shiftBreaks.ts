import type {Moment, MomentInput} from 'moment';
import type {OrgMomenttz} from '@/core/dates';
import {getInteger} from '@/core/values';

// Where a break lies in a shift. All lengths are in minutes.

const SIX_HOURS = 360;
const TWELVE_HOURS = 720;

const minutesBetween = (start: Moment, end: Moment) => getInteger(end.diff(start, 'minutes', true));
/** The time that lies some minutes, also half ones, after another. */
const after = (start: Moment, minutes: number) => start.clone().add(minutes * 60, 'seconds');

const centred = (start: Moment, end: Moment, length: number) => {
  const middle = minutesBetween(start, end) / 2;
  return {
    defaultBreakStartTime: after(start, middle - length / 2),
    defaultBreakEndTime: after(start, middle + length / 2),
  };
};

/** The break that a shift of this length gets at first, in its middle. */
export const getMOMBreakDetailsFromStartEndTime = (start: Moment, end: Moment) => {
  const length = minutesBetween(start, end);
  const defaultBreakDuration = length < SIX_HOURS ? 0 : length <= TWELVE_HOURS ? 30 : 60;
  return {defaultBreakDuration, ...centred(start, end, defaultBreakDuration)};
};

interface Span {
  timeStart?: MomentInput;
  timeEnd?: MomentInput;
}
/** The window of a slot's break, on whole minutes. */
export const getBreakStartEndFromShiftSlot = (momenttz: OrgMomenttz, {timeStart, timeEnd}: Span, minutes: number) => {
  const {defaultBreakStartTime, defaultBreakEndTime} = centred(momenttz(timeStart), momenttz(timeEnd), minutes);
  return {
    defaultBreakStartTime: defaultBreakStartTime.seconds(0),
    defaultBreakEndTime: defaultBreakEndTime.seconds(0),
  };
};
export const getBreakStartEndFromShift = (momenttz: OrgMomenttz, shift: Span & {breakTime?: number | string | null}) =>
  getBreakStartEndFromShiftSlot(momenttz, shift, Number(shift.breakTime ?? 0));

interface ShiftWithBreak {
  timeStart: Moment;
  timeEnd: Moment;
  breakTimeStart: Moment;
  breakTimeEnd: Moment;
}
/** The break on the day on which its hours lie in the shift, which may have been moved since the break was set. */
export const moveBreakIntoShift = ({timeStart, timeEnd, breakTimeStart, breakTimeEnd}: ShiftWithBreak) => {
  const days = [0, 1, -1].find(count =>
    breakTimeStart.clone().add(count, 'days').isBetween(timeStart, timeEnd, undefined, '[)'),
  );
  const move = (time: Moment) => time.clone().add(days ?? 0, 'days');
  return {breakTimeStart: move(breakTimeStart), breakTimeEnd: move(breakTimeEnd)};
};

/** What a break is that gets a fixed start and end: as it was held where that lies in the shift, else in its middle. */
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

/** The end moved by a day where needed, so that it lies after the start and within a day of it. */
export const getEndOneDayAfterStart = (start: Moment, end: Moment) => {
  if (!end.isAfter(start)) return end.clone().add(1, 'day');
  return end.diff(start, 'hours', true) > 24 ? end.clone().subtract(1, 'day') : end;
};

/** A time of day placed on the day of the shift in which it lies. Midnight is always the one after the start. */
export const getStartWithinDates = (picked: Moment, shiftStart: Moment, shiftEnd: Moment) => {
  const midnight = shiftStart.clone().startOf('day').add(1, 'day');
  const [hour, minute] = [picked.hour(), picked.minute()];
  if (hour === 0 && minute === 0) return midnight;
  const nextDay = midnight.clone().set({hour, minute});
  const isWithin = nextDay.isBefore(getEndOneDayAfterStart(shiftStart, shiftEnd));
  return isWithin ? nextDay : shiftStart.clone().startOf('day').set({hour, minute});
};
