// Everything that happened to a timecard, told in one sentence each.
import type {OrgMomenttz} from '../../../../core/dates';
import {by} from '../../../../core/values';
import type {EditAttendanceRequest} from '../../../../daily/state/editAttendance';
import type {ClockRecord} from '../../../../store/entities/clockRecords';
import type {BreakRecord, ShiftRecord, ShiftRecordDeleteAudit} from '../../../../store/entities/shiftRecords';
import type {ShiftSlot} from '../../../../store/entities/shiftSlots';
import type {WorkMoreRequest} from '../../../../store/entities/workMoreRequests';
import type {AuditTrail, ShiftTagAuditTrail} from '../../../endpoints/auditTrails';
import type {ClockRequest} from '../../../state/clockRequests';
import {breakRows, clockRequestRows, clockRows} from './attendanceRows';
import {auditRows, deletionRows, tagRows} from './auditRows';
import {editRows, workMoreRows} from './requestRows';

/** How a numbered part of a sentence looks: what was done, a time, a changed value, and what is refused or too much. */
export type Look = 'action' | 'time' | 'changed' | 'warning';

export interface HistoryRow {
  id: string;
  at?: string | null;
  /** Who did it. */
  userId: string;
  /** A text of the translations, with its numbered parts. */
  text: string;
  values: Readonly<Record<string, string | number>>;
  looks: Readonly<Record<number, Look>>;
  /** What the service made of the time. */
  rounded?: string;
  remarks?: string | null;
}

export interface Timecard {
  slot: Partial<ShiftSlot>;
  record: Partial<ShiftRecord>;
  /** The slot's, in any order. */
  clockRecords: readonly ClockRecord[];
  breakRecords: readonly BreakRecord[];
  workMoreRequests: readonly WorkMoreRequest[];
  editAttendanceRequests: readonly EditAttendanceRequest[];
  deleteAudits: readonly ShiftRecordDeleteAudit[];
  auditTrails: readonly AuditTrail[];
  tagAuditTrails: readonly ShiftTagAuditTrail[];
  /** Of which the shift was made. */
  clockRequest?: ClockRequest;
  isAutoApprove: boolean;
  /** In minutes. */
  allowedBreak: number;
  roundedTimeIn?: string;
  roundedTimeOut?: string;
  nameOf: (userId?: string | null) => string;
  tagNameOf: (tagId: string) => string;
  momenttz: OrgMomenttz;
}

const sources = [workMoreRows, editRows, clockRows, deletionRows, breakRows, auditRows, tagRows, clockRequestRows];

/** Newest first. */
export const getTimecardHistory = (timecard: Timecard): readonly HistoryRow[] => {
  const secondOf = ({at}: HistoryRow) => (at ? Math.floor(Date.parse(at) / 1000) : Infinity);
  return sources
    .flatMap(rowsOf => rowsOf(timecard))
    .sort(by(secondOf))
    .reverse();
};
