/*
 * Joins flat tables into nested replies: a week takes in its shifts, a shift its slots, and a slot
 * its attendance. Status and break totals are worked out on each call from the clock records, the
 * demo's clock and the limits of the organisation. Reading has a side effect, because recordOf
 * stores an empty record for a filled slot that has none yet.
 */
import moment from 'moment-timezone';
import type {OrganisationDetail} from '@/model/organisation';
import type {Demo} from './demo';
import {
  recordOf,
  type Attendance,
  type StoredShift,
  type StoredShiftRecord,
  type StoredSlot,
  type StoredWeek,
} from './demo/attendance';
import {specialTags} from './demo/specialTags';
import {where} from './demo/table';

// Shifts and their attendance as replies hold them: each record with those that belong to it inside.

export const detailOf = ({organisations}: Demo, organisationId: string) =>
  organisations.get(organisationId)?.detail as Required<OrganisationDetail>;

/**
 * Counts whole minutes, cut off toward zero: 09:00:00 to 09:05:59 gives 5. The result is negative
 * when the end comes before the start.
 */
export const minutesBetween = (start: moment.MomentInput, end: moment.MomentInput) =>
  moment(end).diff(start, 'minutes');

/** The present in the time zone of an organisation. */
export const localTime = (demo: Demo, organisationId: string) =>
  demo.time().tz(detailOf(demo, organisationId).timezone);

/** The day on which something happens, in the time zone of an organisation. */
export const localDate = (demo: Demo, organisationId: string, time: moment.MomentInput) =>
  moment(time).tz(detailOf(demo, organisationId).timezone).format('YYYY-MM-DD');

export const attendanceReply = <Kept extends Attendance>({clockRecords}: Demo, attendance: Kept) => ({
  ...attendance,
  ClockInRecord: clockRecords.get(attendance.clockInId ?? '') ?? null,
  ClockOutRecord: clockRecords.get(attendance.clockOutId ?? '') ?? null,
});

export const tagsOf = ({specialTagIds}: StoredShiftRecord) => specialTags.filter(({id}) => specialTagIds.includes(id));

export const recordReply = (demo: Demo, slot: StoredSlot) => {
  const record = attendanceReply(demo, recordOf(demo, slot));
  const {ClockInRecord, ClockOutRecord, BreakRecords} = record;
  const {lateClockInLimit, earlyClockOutLimit} = detailOf(demo, slot.organisationId);
  // The limit itself is still in time. With a limit of 5 and a start at 09:00, a clock-in at
  // 09:05:59 counts as 5 and passes, while 09:06 counts as 6 and is late.
  const isLate = ClockInRecord && minutesBetween(slot.timeStart, ClockInRecord.time) > lateClockInLimit;
  const isEarly = ClockOutRecord && minutesBetween(ClockOutRecord.time, slot.timeEnd) > earlyClockOutLimit;
  // Nobody is absent before the slot has ended, even without a clock-in.
  const isAbsent = !ClockInRecord?.time && demo.time().isAfter(slot.timeEnd);
  const clockedBreakDuration = BreakRecords.reduce((sum, {duration}) => sum + (duration ?? 0), 0);
  // Both flags give 'LATE_AND_ECO', neither gives null, and absence outranks them. An override of
  // 0 minutes still replaces the clocked total, since only null or undefined falls through.
  return {
    ...record,
    status: isAbsent ? 'ABSENT' : [isLate && 'LATE', isEarly && 'ECO'].filter(Boolean).join('_AND_') || null,
    breakDuration: record.breakDurationOverride ?? clockedBreakDuration,
    clockedBreakDuration,
    breakOngoing: BreakRecords.some(({timeEnd}) => !timeEnd),
    WorkMoreRequests: where(demo.workMoreRequests, {shiftRecordId: record.id}),
    EditAttendanceRequests: where(demo.editAttendanceRequests, {shiftRecordId: record.id}),
    SpecialTags: tagsOf(record),
  };
};

/**
 * An open slot has null for its attendance and, as recordReply is not called, gets no stored
 * record either.
 */
export const slotReply = (demo: Demo, slot: StoredSlot) => ({
  ...slot,
  Role: demo.roles.get(slot.roleId),
  ClockRecords: where(demo.clockRecords, {shiftSlotId: slot.id}),
  ShiftRecord: slot.userId ? recordReply(demo, slot) : null,
});

export const shiftReply = (demo: Demo, shift: StoredShift) => ({
  ...shift,
  ShiftSlots: where(demo.shiftSlots, {shiftId: shift.id}).map(slot => slotReply(demo, slot)),
  ShiftAvailabilityRequests: where(demo.shiftRequests, {shiftId: shift.id}),
});

export const weekReply = (demo: Demo, week: StoredWeek) => ({
  ...week,
  Shifts: where(demo.shifts, {weekId: week.id}).map(shift => shiftReply(demo, shift)),
});
