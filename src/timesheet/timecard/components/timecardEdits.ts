// The unsaved edits of a manager on a timecard, and the rules for them. Times are ISO texts in UTC.
import type {Moment} from 'moment';
import {hasSpecialTagsChanged} from '@/common/timecard/SpecialTagsAssignField';
import {placeShiftTimes, type OrgMomenttz} from '@/core/dates';
import i18n from '@/core/i18n';
import type {ShiftRecord} from '@/model/shiftRecord';
import {validateBreak} from '@/store/schedule/shifts/shiftValidation';

/** The clock times that count at present, and the planned times. */
type ClockTimes = Partial<Record<'clockIn' | 'clockOut' | 'plannedStart' | 'plannedEnd', string | null>>;
type Breaks = Pick<ShiftRecord, 'clockedBreakDuration' | 'breakDuration' | 'breakDurationOverride'>;

export interface TimecardFields {
  /** Both times are missing until the manager picks one. A time that was removed is null. */
  start?: string | null;
  end?: string | null;
  breakTime: string;
  /** Whether a break that a manager had set is removed. */
  isBreakReset?: boolean;
  tagIds: readonly string[];
  note: string;
}
export type TimecardEdits = Partial<TimecardFields>;
export const RESET: TimecardEdits = {start: null, end: null, breakTime: '0', isBreakReset: true, tagIds: []};

/** Returns the break that counts, in minutes. */
export const getInitialBreakDurationValue = (
  {clockedBreakDuration, breakDuration, breakDurationOverride}: Breaks,
  enableBreakRounding: boolean,
) => {
  const [clocked, scheduled] = [Math.floor(clockedBreakDuration ?? 0), Math.floor(breakDuration ?? 0)];
  return String(breakDurationOverride ?? (enableBreakRounding ? scheduled : Math.max(clocked, scheduled)));
};

/**
 * Returns the edits with a time that was picked for the start or the end. Both are placed on their days anew, since one
 * may have moved past the other. A time that counts anyway is no edit.
 */
export const pickTime = (
  picked: Partial<Record<'start' | 'end', Moment>>,
  edits: TimecardEdits,
  times: ClockTimes,
  momenttz: OrgMomenttz,
): TimecardEdits => {
  const momentOf = (time?: string | null) => (time ? momenttz(time) : undefined);
  const {start = momentOf(edits.start), end = momentOf(edits.end)} = picked;
  const shift = {start: momenttz(times.plannedStart), end: momenttz(times.plannedEnd)};
  const placed = placeShiftTimes({start, end}, shift, {
    start: edits.start === undefined ? momentOf(times.clockIn) : undefined,
    end: edits.end === undefined ? momentOf(times.clockOut) : undefined,
  });
  const edit = (side: 'start' | 'end', counting?: string | null) => {
    const time = placed[side];
    if (!time) return edits[side];
    return counting && time.isSame(counting, 'minute') ? undefined : time.toISOString();
  };
  return {...edits, start: edit('start', times.clockIn), end: edit('end', times.clockOut)};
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
  const clockOut = end === undefined ? stored.times.clockOut : end;
  const isBackwards = (start ?? end) && clockIn && clockOut && Date.parse(clockOut) <= Date.parse(clockIn);
  return (
    validateBreak(breakTime ?? stored.breakTime) ??
    (end && !clockIn ? i18n.t('Cannot create clock out without clock in') : undefined) ??
    (isBackwards ? i18n.t('End time must be after start time') : undefined)
  );
};
