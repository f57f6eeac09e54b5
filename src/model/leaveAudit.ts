import type {DateKey} from '@/core/dates';
import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';
import type {DayType} from './leave';
import {dayOffAdjustmentBalanceWithGroupSchema} from './leaveBalance';

/** OIL is off in lieu. The service writes the leave type now DAYOFF, now DAY_OFF. */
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

/** Tells the rows of the period summary's audit from those of the balance's. */
export const isLeavePeriodSummaryAuditItem = (item: object) =>
  ['recordType', 'leavePeriodSummaryId', 'lpsBefore', 'lpsAfter'].every(
    field => (item as Record<string, unknown>)[field] !== undefined,
  );

interface AuditItem<RecordType> {
  id: string;
  recordType: RecordType;
  /** Whose balance changed. */
  userId: string;
  /** Who changed it: a person's id, or the product's name. */
  createdBy: string;
  createdAt: string;
  dayOffTypeId: string;
  updatedResignDate?: string | null;
  DayOff?: {dayType?: DayType} | null;
}
interface BalanceBreakdown {
  rollover?: number | null;
  entitlement?: number | null;
}
export interface DayOffBalanceAuditItem extends AuditItem<DayOffBalanceAuditItemType> {
  dayOffAdjustmentBalanceId?: string | null;
  /** For a day in lieu that was granted by itself: the leave and the event that it was granted for. */
  triggerDayOffTypeId?: string | null;
  eventId?: string | null;
  start?: DateKey | null;
  end?: DateKey | null;
  valueBefore?: number | null;
  valueAfter?: number | null;
  valueBeforeBreakdown?: BalanceBreakdown | null;
  valueAfterBreakdown?: BalanceBreakdown | null;
}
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
