// The unsaved edits of a manager on a timecard, and the rules for them. Times are ISO texts in UTC.
import type {Moment} from 'moment';
import {hasSpecialTagsChanged} from '@/common/timecard/SpecialTagsAssignField';
import {endTimeDaySpanCheck, startTimeDaySpanCheck, type OrgMomenttz} from '@/core/dates';
import i18n from '@/core/i18n';
import type {ShiftRecord} from '@/model/shiftRecord';
import {validateBreak} from '@/store/schedule/shifts/shiftValidation';

/** The clock times that count at present, and the planned times. */
type ClockTimes = Partial<Record<'clockIn' | 'clockOut' | 'plannedStart' | 'plannedEnd', string | null>>;
type Breaks = Pick<ShiftRecord, 'clockedBreakDuration' | 'breakDuration' | 'breakDurationOverride'>;

/** An untouched field is missing. A time that the manager has removed is null. */
export interface TimecardEdits {
  start?: string | null;
  end?: string | null;
  breakTime?: string;
  /** Whether a break that a manager had set is removed. */
  isBreakReset?: boolean;
  tagIds?: readonly string[];
  note?: string;
}
export const RESET: TimecardEdits = {start: null, end: null, breakTime: '0', isBreakReset: true, tagIds: []};

/** Returns the break that counts, in minutes. */
export const getInitialBreakDurationValue = (
  {clockedBreakDuration, breakDuration, breakDurationOverride}: Breaks,
  enableBreakRounding: boolean,
) => {
  const [clocked, scheduled] = [Math.floor(clockedBreakDuration ?? 0), Math.floor(breakDuration ?? 0)];
  return String(breakDurationOverride ?? (enableBreakRounding ? scheduled : Math.max(clocked, scheduled)));
};

/** Moves a picked time to the day on which it is nearest to `time`: a picker keeps the date, also around midnight. */
export const nearestTo = (time: Moment, picked: Moment) => {
  const hours = picked.diff(time, 'hours', true);
  return picked.clone().add(hours > 12 ? -1 : hours < -12 ? 1 : 0, 'days');
};

/**
 * Puts a picked clock-in on the day on which it is before the clock-out. Without a clock-out, it is put on the day that
 * is nearest to the planned start. Returns undefined when the time has not changed.
 */
export const placeStart = (picked: Moment, {end}: TimecardEdits, times: ClockTimes, momenttz: OrgMomenttz) => {
  if (picked.isSame(times.clockIn ?? null, 'minute')) return undefined;
  const until = end === undefined ? times.clockOut : end;
  const start = until
    ? startTimeDaySpanCheck(picked, momenttz(until))
    : nearestTo(momenttz(times.plannedStart ?? picked), picked);
  return start.toISOString();
};
/** Puts a picked clock-out on the day on which it is after the clock-in, in the same manner. */
export const placeEnd = (picked: Moment, {start}: TimecardEdits, times: ClockTimes, momenttz: OrgMomenttz) => {
  if (picked.isSame(times.clockOut ?? null, 'minute')) return undefined;
  const since = start === undefined ? times.clockIn : start;
  const end = since
    ? endTimeDaySpanCheck(momenttz(since), picked)
    : nearestTo(momenttz(times.plannedEnd ?? picked), picked);
  return end.toISOString();
};

interface Stored {
  times: ClockTimes;
  breakTime: string;
  /** Whether a manager has set the break. */
  isBreakFixed?: boolean;
  tagIds: readonly string[];
  note?: string | null;
}

const instantOf = (time?: string | null) => (time ? Date.parse(time) : undefined);
const isOtherTime = (edited: string | null | undefined, counting?: string | null) =>
  edited !== undefined && instantOf(edited) !== instantOf(counting);

/** Tells which parts of the timecard have to be saved. */
export const getChanges = (edits: TimecardEdits, stored: Stored) => ({
  startOverrideChanged: isOtherTime(edits.start, stored.times.clockIn),
  endOverrideChanged: isOtherTime(edits.end, stored.times.clockOut),
  breakDurationReset: Boolean(edits.isBreakReset && stored.isBreakFixed),
  breakDurationChanged: edits.isBreakReset
    ? Boolean(stored.isBreakFixed)
    : edits.breakTime !== undefined && edits.breakTime !== stored.breakTime,
  specialTagsChanged: edits.tagIds !== undefined && hasSpecialTagsChanged(stored.tagIds, edits.tagIds),
  noteChanged: edits.note !== undefined && edits.note !== (stored.note ?? ''),
});

/** Returns the reason why the edits can't be saved, if there is one. */
export const validateEdits = ({start, end, breakTime}: TimecardEdits, stored: Stored) => {
  const clockIn = start === undefined ? stored.times.clockIn : start;
  return (
    validateBreak(breakTime ?? stored.breakTime) ??
    (end && !clockIn ? i18n.t('Cannot create clock out without clock in') : undefined)
  );
};
