import type {OrgMomenttz} from '@/core/dates';
import type {ClockRecord} from '@/model/clockRecord';
import type {ClockRequest} from '@/model/clockRequest';
import type {EditAttendanceRequest} from '@/model/editAttendanceRequest';
import type {BreakRecord, ShiftRecord, ShiftRecordDeleteAudit} from '@/model/shiftRecord';
import type {ShiftSlot} from '@/model/shiftSlot';
import type {WorkMoreRequest} from '@/model/workMoreRequest';
import type {AuditTrail, ShiftTagAuditTrail} from '@/store/timesheet/timecard/auditTrailsApi';

/** The look of a part of the sentence: an action, a time, a changed value, or something refused or exceeded. */
export type Look = 'action' | 'time' | 'changed' | 'warning';

export interface HistoryRow {
  id: string;
  at?: string | null;
  /** The person who did it. */
  userId: string;
  /** A text of the translation tables, with numbered parts. `looks` has the look of each part. */
  text: string;
  values: Readonly<Record<string, string | number>>;
  looks: Readonly<Record<number, Look>>;
  /** The time after the service has rounded it. */
  rounded?: string;
  remarks?: string | null;
}

export interface HistorySource {
  slot: Partial<ShiftSlot>;
  record: Partial<ShiftRecord>;
  /** The clock records of the slot, in any order. */
  clockRecords: readonly ClockRecord[];
  breakRecords: readonly BreakRecord[];
  workMoreRequests: readonly WorkMoreRequest[];
  editAttendanceRequests: readonly EditAttendanceRequest[];
  deleteAudits: readonly ShiftRecordDeleteAudit[];
  auditTrails: readonly AuditTrail[];
  tagAuditTrails: readonly ShiftTagAuditTrail[];
  /** The clock request from which the shift was made. */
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
