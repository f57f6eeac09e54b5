import moment, {type Moment} from 'moment-timezone';
import {randomUUID} from 'node:crypto';
import type {CicoValidation, ClockRecord} from '@/model/clockRecord';
import type {ClockRequest} from '@/model/clockRequest';
import type {EditAttendanceRequest} from '@/model/editAttendanceRequest';
import type {Section} from '@/model/section';
import type {Shift} from '@/model/shift';
import type {BreakRecord, ShiftRecord} from '@/model/shiftRecord';
import type {ShiftAvailabilityRequest} from '@/model/shiftRequest';
import type {ShiftSlot} from '@/model/shiftSlot';
import type {Week} from '@/model/week';
import type {WorkMoreRequest} from '@/model/workMoreRequest';
import {add, table, type OfOrganisation, type Stored} from './table';

// Planned work, and what people clocked. Times are ISO texts.

/** The fields of an outlet that its shifts depend on. */
export type Outlet = Required<Pick<Section, 'id' | 'organisationId' | 'attendanceMethod'>>;
export type StoredWeek = Stored<Week>;
export type StoredShift = Stored<Shift>;
export type StoredSlot = Stored<ShiftSlot, 'timeStartModifiedAfterPublished' | 'timeEndModifiedAfterPublished'>;
export type StoredShiftRequest = OfOrganisation<Stored<ShiftAvailabilityRequest, 'updatedAt'>> & {sectionId: string};

type WorkedOut = 'clockInTime' | 'clockOutTime' | 'clockedBreakDuration' | 'breakDuration' | 'breakOngoing' | 'status';
export type StoredShiftRecord = Stored<ShiftRecord, WorkedOut> & {
  BreakRecords: BreakRecord[];
  specialTagIds: readonly string[];
};
/** One person's clock-in, clock-out and breaks, in a slot or without one. */
export type Attendance = Pick<StoredShiftRecord, 'id' | 'organisationId' | 'clockInId' | 'clockOutId' | 'BreakRecords'>;
export type StoredClockRequest = Stored<ClockRequest> & Attendance & {requesterId: string};
export type StoredClockRecord = Stored<ClockRecord, 'workMoreRequestId' | 'shiftSlotId'> & {
  shiftSlotId: string | null;
  CicoValidation: CicoValidation | null;
};

type Decision = 'approverId' | 'approvedBy' | 'approvedAt' | 'rejectedBy' | 'rejectedAt';
export type StoredWorkMoreRequest = OfOrganisation<Stored<WorkMoreRequest, Decision>>;
export type StoredEditAttendanceRequest = OfOrganisation<Stored<EditAttendanceRequest, Decision>>;

export const createAttendance = () => ({
  weeks: table<StoredWeek>(),
  shifts: table<StoredShift>(),
  shiftSlots: table<StoredSlot>(),
  shiftRecords: table<StoredShiftRecord>(),
  clockRecords: table<StoredClockRecord>(),
  clockRequests: table<StoredClockRequest>(),
  workMoreRequests: table<StoredWorkMoreRequest>(),
  editAttendanceRequests: table<StoredEditAttendanceRequest>(),
});
export type AttendanceTables = ReturnType<typeof createAttendance>;

/** A section has one schedule a week. */
export const weekId = ({sectionId, start}: Pick<StoredWeek, 'sectionId' | 'start'>) => `week-${sectionId}-${start}`;
export const addWeek = ({weeks}: AttendanceTables, week: Omit<StoredWeek, 'id'>) =>
  add(weeks, {id: weekId(week), ...week});

/** Adds a slot to a shift. */
export const addSlot = (
  {shiftSlots}: AttendanceTables,
  shift: StoredShift,
  slot: Partial<StoredSlot> & {roleId: string},
) => {
  const {id: shiftId, organisationId, sectionId, timeStart, timeEnd, breakTimeStart, breakTimeEnd} = shift;
  const ofShift = {shiftId, organisationId, sectionId, timeStart, timeEnd, breakTimeStart, breakTimeEnd};
  return add(shiftSlots, {...ofShift, userId: null, breakOverride: null, read: null, note: null, ...slot});
};

interface Work extends Partial<Pick<StoredShift, 'breakTime' | 'breakTimeStart' | 'breakTimeEnd' | 'name'>> {
  /** Ends the ids of shift and slot. */
  key?: string;
  /** Null for an open slot. */
  userId: string | null;
  roleId: string;
  timeStart: string;
  timeEnd: string;
}

/** Adds a shift for one person, and returns its slot. A week that is not there yet is added as a published one. */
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

/** The attendance of a slot. It begins with nothing clocked. */
export const recordOf = ({shiftRecords}: AttendanceTables, {id: shiftSlotId, organisationId}: StoredSlot) => {
  const id = `record-${shiftSlotId}`;
  const nothing = {clockInId: null, clockOutId: null, acknowledgedAt: null, breakDurationOverride: null};
  const empty = {...nothing, BreakRecords: [], specialTagIds: []};
  return shiftRecords.get(id) ?? add(shiftRecords, {id, organisationId, shiftSlotId, ...empty});
};

/** Adds a clock event, which is noted at the time at which it happens unless `createdAt` differs. */
export const addClockRecord = (
  {clockRecords}: AttendanceTables,
  {
    time,
    ...fields
  }: Pick<StoredClockRecord, 'recordType' | 'createdBy' | 'sectionId'> & Partial<StoredClockRecord> & {time: string},
) =>
  add(clockRecords, {
    time,
    createdAt: time,
    shiftSlotId: null,
    clockRequestId: null,
    CicoValidation: null,
    ...fields,
  });

/** Adds a clock-in without a shift, on which a manager is to decide. */
export const addClockRequest = (
  {clockRequests}: AttendanceTables,
  request: Pick<StoredClockRequest, 'organisationId' | 'sectionId' | 'requesterId' | 'clockInId' | 'createdAt'> &
    Partial<StoredClockRequest>,
) =>
  add(clockRequests, {
    status: 'PENDING',
    clockOutId: null,
    BreakRecords: [],
    approverId: null,
    approvedAt: null,
    ...request,
  });

/** A break that has just begun. */
export const newBreak = (id: string, timeStart: string): BreakRecord => ({
  id,
  timeStart,
  timeEnd: null,
  duration: null,
  createdAt: timeStart,
  endedBy: null,
  CicoValidation: [],
});

/** The two tools by which the demo's days are filled with work. */
export interface Planner {
  /** Adds a shift for the person whose id begins the key. */
  work: (key: string, start: Moment, end: Moment, place?: {sectionId?: string; breakAt?: Moment}) => StoredSlot;
  /** Lets the person in a slot clock in or out, some minutes after the planned time or before it. */
  clock: (slot: StoredSlot, recordType: 'CLOCK_IN' | 'CLOCK_OUT', minutesLate?: number) => void;
}
