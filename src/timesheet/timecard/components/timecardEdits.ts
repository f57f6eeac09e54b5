// What a manager changes on a timecard before it is saved, and what it comes to. Times are ISO texts in UTC.
import type {Moment} from 'moment';
import {hasSpecialTagsChanged} from '@/common/timecard/SpecialTagsAssignField';
import {endTimeDaySpanCheck, startTimeDaySpanCheck, type OrgMomenttz} from '@/core/dates';
import i18n from '@/core/i18n';
import type {ShiftRecord} from '@/model/shiftRecord';
import {validateBreak} from '@/store/schedule/shifts/shiftValidation';

/** What counts at present, and what was planned. */
type ClockTimes = Partial<Record<'clockIn' | 'clockOut' | 'plannedStart' | 'plannedEnd', string | null>>;
type Breaks = Pick<ShiftRecord, 'clockedBreakDuration' | 'breakDuration' | 'breakDurationOverride'>;

/** Missing is what nobody has touched; a time that was taken away is null. */
export interface TimecardEdits {
  start?: string | null;
  end?: string | null;
  breakTime?: string;
  /** The break that somebody fixed no longer counts. */
  isBreakReset?: boolean;
  tagIds?: readonly string[];
  note?: string;
}
export const RESET: TimecardEdits = {start: null, end: null, breakTime: '0', isBreakReset: true, tagIds: []};

/** The break that counts, in minutes. */
export const getInitialBreakDurationValue = (
  {clockedBreakDuration, breakDuration, breakDurationOverride}: Breaks,
  enableBreakRounding: boolean,
) => {
  const [clocked, scheduled] = [Math.floor(clockedBreakDuration ?? 0), Math.floor(breakDuration ?? 0)];
  return String(breakDurationOverride ?? (enableBreakRounding ? scheduled : Math.max(clocked, scheduled)));
};

/** A picker keeps the date; around midnight the other side of it may be meant. */
export const nearestTo = (time: Moment, picked: Moment) => {
  const hours = picked.diff(time, 'hours', true);
  return picked.clone().add(hours > 12 ? -1 : hours < -12 ? 1 : 0, 'days');
};

/**
 * A picked clock-in, on the day on which it lies before the clock-out, or else closest to the plan.
 * Missing when it is the one that counts anyway.
 */
export const placeStart = (picked: Moment, {end}: TimecardEdits, times: ClockTimes, momenttz: OrgMomenttz) => {
  if (picked.isSame(times.clockIn ?? null, 'minute')) return undefined;
  const until = end === undefined ? times.clockOut : end;
  const start = until
    ? startTimeDaySpanCheck(picked, momenttz(until))
    : nearestTo(momenttz(times.plannedStart ?? picked), picked);
  return start.toISOString();
};
/** A picked clock-out, on the day on which it lies after the clock-in, or else closest to the plan. */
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
  /** A manager set the break. */
  isBreakFixed?: boolean;
  tagIds: readonly string[];
  note?: string | null;
}

const instantOf = (time?: string | null) => (time ? Date.parse(time) : undefined);
const isOtherTime = (edited: string | null | undefined, counting?: string | null) =>
  edited !== undefined && instantOf(edited) !== instantOf(counting);

/** Which parts of the timecard are to be saved. */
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

/** Why the edits can't be saved. */
export const validateEdits = ({start, end, breakTime}: TimecardEdits, stored: Stored) => {
  const clockIn = start === undefined ? stored.times.clockIn : start;
  return (
    validateBreak(breakTime ?? stored.breakTime) ??
    (end && !clockIn ? i18n.t('Cannot create clock out without clock in') : undefined)
  );
};
