import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';
import type {CicoValidation, ClockRecord} from './clockRecord';
import {editAttendanceRequestSchema} from './editAttendanceRequest';
import {organisationDetailSchema} from './organisation';
import type {SpecialTag} from './specialTag';
import {workMoreRequestSchema} from './workMoreRequest';

export const SHIFT_RECORD_TYPES = named('LATE', 'ABSENT');

/** ECO is an early clock-out. */
export const ShiftRecordStatus = named('LATE', 'ABSENT', 'ECO', 'LATE_AND_ECO');
export type ShiftRecordStatus = ValueOf<typeof ShiftRecordStatus>;

export interface BreakRecord {
  id: string;
  timeStart: string;
  /** Empty while the break goes on. */
  timeEnd?: string | null;
  ongoing?: boolean;
  /** In minutes. */
  duration?: number | null;
  /** "Rostiva" when nobody did. */
  endedBy?: string | null;
  /** The proofs of its start and of its end. */
  CicoValidation?: readonly CicoValidation[];
  createdAt: string;
}

/** The attendance of one slot. */
export interface ShiftRecord {
  id: string;
  organisationId?: string;
  shiftSlotId: string;
  clockInId?: string | null;
  clockOutId?: string | null;
  /** Some replies hold the clock record itself. */
  ClockInRecord?: string | ClockRecord | null;
  ClockOutRecord?: string | ClockRecord | null;
  BreakRecords?: readonly BreakRecord[];
  /** In minutes, without the break that goes on. */
  clockedBreakDuration?: number | null;
  clockInTime?: string | null;
  clockOutTime?: string | null;
  status?: ShiftRecordStatus | null;
  /** In minutes: what counts. */
  breakDuration?: number | null;
  /** Set when a manager fixed the break. */
  breakDurationOverride?: number | null;
  breakOngoing?: boolean;
  acknowledgedAt?: string | null;
  WorkMoreRequests?: readonly string[];
  EditAttendanceRequests?: readonly string[];
  SpecialTags?: readonly SpecialTag[];
}

/** The trace of a deleted shift record. */
export interface ShiftRecordDeleteAudit {
  id: string;
  shiftRecordId: string;
  deletedBy: string;
  deleterName: string;
  shiftDate: string;
  actualStartTime?: string | null;
  actualEndTime?: string | null;
  createdAt: string;
}

export const shiftRecordsSchemaKey = 'ShiftRecords';
export const shiftRecordSchemaKey = 'ShiftRecord';
export const breakRecordsSchemaKey = 'BreakRecords';
export const shiftSlotSchemaKey = 'ShiftSlot';
export const shiftRecordDeleteAuditsSchemaKey = 'ShiftRecordDeleteAudits';
export const shiftRecordDeleteAuditSchema = entity(shiftRecordDeleteAuditsSchemaKey);
export const shiftRecordSchema = entity(shiftRecordsSchemaKey, {
  WorkMoreRequests: [workMoreRequestSchema],
  ShiftRecordDeleteAudits: [shiftRecordDeleteAuditSchema],
  OrganisationDetail: organisationDetailSchema,
  ShiftSlot: entity(shiftSlotSchemaKey),
  EditAttendanceRequests: [editAttendanceRequestSchema],
});
export const breakRecordSchema = entity(breakRecordsSchemaKey);
