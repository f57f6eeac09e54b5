import moment from 'moment-timezone';
import {randomUUID} from 'node:crypto';
import type {ClockRecordType} from '../../src/model/clockRecord';
import type {ClockRequestStatus} from '../../src/model/clockRequest';
import type {EditAttendanceRequestStatus} from '../../src/model/editAttendanceRequest';
import type {AttendanceMethod} from '../../src/model/section';
import type {RequestAvailability, RequestType} from '../../src/model/shiftRequest';
import type {WeekStatus} from '../../src/model/week';
import type {WorkMoreRequestStatus} from '../../src/model/workMoreRequest';
import {add, table} from './table';

// Planned work, and what people clocked. Times are ISO texts.

/** An outlet, as far as work depends on it. */
export type Outlet = {id: string; organisationId: string; attendanceMethod: AttendanceMethod};
export type Week = {id: string; organisationId: string; sectionId: string; start: string; status: WeekStatus};
type Span = {timeStart: string; timeEnd: string; breakTimeStart: string | null; breakTimeEnd: string | null};
export type Shift = Span & {
  id: string;
  organisationId: string;
  sectionId: string;
  weekId: string;
  breakTime: number;
  attendanceMethod: AttendanceMethod;
  name: string;
  color: string;
  shiftCategoryId: string | null;
};
export type ShiftSlot = Span & {
  id: string;
  organisationId: string;
  sectionId: string;
  shiftId: string;
  roleId: string;
  userId: string | null;
  breakOverride: number | null;
  read: string | null;
  note: string | null;
};
/** That somebody take a shift. */
export type ShiftRequest = {
  id: string;
  organisationId: string;
  sectionId: string;
  shiftId: string;
  userId: string;
  type: RequestType;
  availability: RequestAvailability;
};
type BreakRecord = {
  id: string;
  timeStart: string;
  timeEnd: string | null;
  /** In minutes. */
  duration: number | null;
  createdAt: string;
  /** "Rostiva" when nobody did. */
  endedBy: string | null;
  CicoValidation: object[];
};
/** What somebody worked, in a slot or without one. */
export type Attendance = {
  id: string;
  organisationId: string;
  clockInId: string | null;
  clockOutId: string | null;
  BreakRecords: BreakRecord[];
};
export type ShiftRecord = Attendance & {
  shiftSlotId: string;
  acknowledgedAt: string | null;
  /** In minutes: a manager's, in place of what was clocked. */
  breakDurationOverride: number | null;
  specialTagIds: readonly string[];
};
export type ClockRequest = Attendance & {
  requesterId: string;
  sectionId: string;
  status: ClockRequestStatus;
  createdAt: string;
  approverId: string | null;
  approvedAt: string | null;
};
export type ClockRecord = {
  id: string;
  recordType: ClockRecordType;
  time: string;
  createdAt: string;
  createdBy: string;
  sectionId: string;
  shiftSlotId: string | null;
  clockRequestId: string | null;
  CicoValidation: object | null;
};
/** A wish about one shift record, on which a manager decides. */
type Wish<Status> = {
  id: string;
  organisationId: string;
  shiftRecordId: string;
  userId: string;
  status: Status;
  createdAt: string;
};
export type WorkMoreRequest = Wish<WorkMoreRequestStatus> & {time: string; reason: string | null; clockOutId: string};
export type EditAttendanceRequest = Wish<EditAttendanceRequestStatus> & {
  clockInTime: string;
  clockOutTime: string | null;
  remarks: string;
};

export const createAttendance = () => ({
  weeks: table<Week>(),
  shifts: table<Shift>(),
  shiftSlots: table<ShiftSlot>(),
  shiftRecords: table<ShiftRecord>(),
  clockRecords: table<ClockRecord>(),
  clockRequests: table<ClockRequest>(),
  workMoreRequests: table<WorkMoreRequest>(),
  editAttendanceRequests: table<EditAttendanceRequest>(),
});
export type AttendanceTables = ReturnType<typeof createAttendance>;

/** A section has one schedule a week. */
export const weekId = ({sectionId, start}: Pick<Week, 'sectionId' | 'start'>) => `week-${sectionId}-${start}`;
export const addWeek = ({weeks}: AttendanceTables, week: Omit<Week, 'id'>) => add(weeks, {id: weekId(week), ...week});

/** One more seat in a shift. */
export const addSlot = ({shiftSlots}: AttendanceTables, shift: Shift, slot: Partial<ShiftSlot> & {roleId: string}) => {
  const {id: shiftId, organisationId, sectionId, timeStart, timeEnd, breakTimeStart, breakTimeEnd} = shift;
  const ofShift = {shiftId, organisationId, sectionId, timeStart, timeEnd, breakTimeStart, breakTimeEnd};
  return add(shiftSlots, {...ofShift, userId: null, breakOverride: null, read: null, note: null, ...slot});
};

interface Work extends Partial<Pick<Shift, 'breakTime' | 'breakTimeStart' | 'breakTimeEnd' | 'name'>> {
  /** Ends the ids of shift and slot. */
  key?: string;
  /** Null for an open seat. */
  userId: string | null;
  roleId: string;
  timeStart: string;
  timeEnd: string;
}

/** A shift for one person. Its week is published, unless it stands there already. */
export const addShift = (
  tables: AttendanceTables,
  {id: sectionId, organisationId, attendanceMethod}: Outlet,
  timezone: string,
  {key = randomUUID(), userId, roleId, ...work}: Work,
) => {
  const start = moment.tz(work.timeStart, timezone).startOf('isoWeek').format('YYYY-MM-DD');
  const place = {organisationId, sectionId, start};
  const week = tables.weeks.get(weekId(place)) ?? addWeek(tables, {...place, status: 'published'});
  const shift = add(tables.shifts, {
    id: `shift-${key}`,
    organisationId,
    sectionId,
    weekId: week.id,
    attendanceMethod,
    breakTime: 30,
    breakTimeStart: null,
    breakTimeEnd: null,
    name: 'Day shift',
    color: '94E0E3',
    shiftCategoryId: null,
    ...work,
  });
  return addSlot(tables, shift, {id: `slot-${key}`, roleId, userId});
};

/** The attendance of a slot; it begins with nothing clocked. */
export const recordOf = ({shiftRecords}: AttendanceTables, {id: shiftSlotId, organisationId}: ShiftSlot) => {
  const id = `record-${shiftSlotId}`;
  const nothing = {clockInId: null, clockOutId: null, acknowledgedAt: null, breakDurationOverride: null};
  const empty = {...nothing, BreakRecords: [], specialTagIds: []};
  return shiftRecords.get(id) ?? add(shiftRecords, {id, organisationId, shiftSlotId, ...empty});
};
