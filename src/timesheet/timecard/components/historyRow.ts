import type {OrgMomenttz} from '@/core/dates';
import type {ClockRecord} from '@/model/clockRecord';
import type {ClockRequest} from '@/model/clockRequest';
import type {EditAttendanceRequest} from '@/model/editAttendanceRequest';
import type {BreakRecord, ShiftRecord, ShiftRecordDeleteAudit} from '@/model/shiftRecord';
import type {ShiftSlot} from '@/model/shiftSlot';
import type {WorkMoreRequest} from '@/model/workMoreRequest';
import type {AuditTrail, ShiftTagAuditTrail} from '@/store/timesheet/timecard/auditTrailsApi';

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

export interface HistorySource {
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
