import type {DateKey, IsoTime} from '@/core/dates';
import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';
import type {DayType} from './leave';
import {dayOffAdjustmentBalanceWithGroupSchema} from './leaveBalance';

// The history of a person's leave. The service keeps it in one of two forms: as changes of the balance, or of the
// "leave period summary" (LPS) where the organisation's flag `isLeavePeriodSummaryReadEnabled` is on.

/**
 * Why a leave balance changed. "OIL" is off in lieu: a free day for a day worked.
 * The service writes both DAYOFF and DAY_OFF, so the names must stay as they are.
 */
export const DayOffBalanceAuditItemType = named(
  'ACCEPT',
  'ASSIGN',
  'UNASSIGN',
  'DECLINE',
  'EXPIRE',
  'MASS_UPDATE_LEAVE_BALANCE',
  'MONTHLY_ACCRUAL',
  'RECONCILE_NEXT_PERIOD_LEAVES',
  'RESET',
  'TAG_DAYOFF_TYPE',
  'UNTAG_DAYOFF_TYPE',
  'UPDATE',
  'UPDATE_DAY_OFF_TYPE',
  'UPDATE_EMPLOYEE_JOIN_DATE',
  'UPDATE_INDIVIDUAL_LEAVE_BALANCE',
  'ADJUSTMENT_BALANCE_EXPIRED',
  'TAGGED_NEW_ADJUSTMENT_GROUP',
  'TAGGED_EXISTING_ADJUSTMENT_GROUP',
  'UNTAGGED_FROM_ADJUSTMENT_GROUP',
  'ADJUSTMENT_GROUP_DELETED',
  'OIL_AUTOMATION_WORKED_ON_EVENT',
  'OIL_AUTOMATION_WORKED_ON_DAYOFF',
  'OIL_AUTOMATION_DAYOFF_ON_EVENT',
  'ARCHIVE_DAY_OFF_TYPE',
  'DUPLICATE_DAY_OFF_TYPE_WITH_CHANGES',
  'ADMIN_ADJUSTMENT',
  'RESIGN_DATE_PRORATION_RESIGN_DATE_SET',
  'RESIGN_DATE_PRORATION_RESIGN_DATE_UPDATE',
  'RESIGN_DATE_PRORATION_RESIGN_DATE_REMOVE',
  'RESIGN_DATE_PRORATION_ON',
  'RESIGN_DATE_PRORATION_OFF',
);
export type DayOffBalanceAuditItemType = ValueOf<typeof DayOffBalanceAuditItemType>;

export const LeavePeriodSummaryAuditItemType = named(
  'ASSIGN',
  'UNASSIGN',
  'ACCEPT',
  'DECLINE',
  'RESET',
  'TAG_DAYOFF_TYPE',
  'UNTAG_DAYOFF_TYPE',
  'UPDATE_DAY_OFF_TYPE',
  'UPDATE_EMPLOYEE_JOIN_DATE',
  'CREATE_ADJUSTMENT',
  'MASS_CREATE_ADJUSTMENT',
  'RESIGN_DATE_PRORATION_RESIGN_DATE_SET',
  'RESIGN_DATE_PRORATION_RESIGN_DATE_UPDATE',
  'RESIGN_DATE_PRORATION_RESIGN_DATE_REMOVE',
);
export type LeavePeriodSummaryAuditItemType = ValueOf<typeof LeavePeriodSummaryAuditItemType>;

/** Whether an entry is one of the leave period summary's, and not of the balance's. */
export const isLeavePeriodSummaryAuditItem = (item: object) =>
  ['recordType', 'leavePeriodSummaryId', 'lpsBefore', 'lpsAfter'].every(
    field => (item as Record<string, unknown>)[field] !== undefined,
  );

interface AuditItem<RecordType> {
  id: string;
  recordType: RecordType;
  /** The employee whose leave changed. */
  userId: string;
  /** The id of the user who changed it, or "Rostiva" when the service did. */
  createdBy: string;
  createdAt: IsoTime;
  dayOffTypeId: string;
  updatedResignDate?: string | null;
  DayOff?: {dayType?: DayType} | null;
}
/** In days: those carried over from the last period, and those of this one. */
interface BalanceBreakdown {
  rollover?: number | null;
  entitlement?: number | null;
}
/** One change of a person's leave balance. */
export interface DayOffBalanceAuditItem extends AuditItem<DayOffBalanceAuditItemType> {
  dayOffAdjustmentBalanceId?: string | null;
  /** The service grants a day in lieu for work on leave of this type, or on this event (a one-off rate date). */
  triggerDayOffTypeId?: string | null;
  eventId?: string | null;
  /** The days of the leave that changed the balance. */
  start?: DateKey | null;
  end?: DateKey | null;
  valueBefore?: number | null;
  valueAfter?: number | null;
  valueBeforeBreakdown?: BalanceBreakdown | null;
  valueAfterBreakdown?: BalanceBreakdown | null;
}
/** One change of a leave period summary. */
export interface LeavePeriodSummaryAuditItem extends AuditItem<LeavePeriodSummaryAuditItemType> {
  leavePeriodSummaryId: string;
  dayOffStart?: DateKey | null;
  dayOffEnd?: DateKey | null;
}

export const dayOffBalanceAuditItemsSchemaKey = 'DayOffBalanceAuditItems';
export const leavePeriodSummaryAuditItemsSchemaKey = 'LeavePeriodSummaryAuditItems';
export const dayOffBalanceAuditItemsSchema = entity(dayOffBalanceAuditItemsSchemaKey, {
  DayOffAdjustmentBalance: dayOffAdjustmentBalanceWithGroupSchema,
});
export const leavePeriodSummaryAuditItemsSchema = entity(leavePeriodSummaryAuditItemsSchemaKey);
