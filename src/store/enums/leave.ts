import {named, type ValueOf} from '../../core/named';

export const DayOffApplicationStatus = named('APPROVED', 'PENDING', 'REJECTED');
export type DayOffApplicationStatus = ValueOf<typeof DayOffApplicationStatus>;

/** HALFDAY is the first half. REMOVE takes a date out of the leave that spans it. */
export const DayType = named('HALFDAY', 'HALFDAYPM', 'FULLDAY', 'REMOVE');
export type DayType = ValueOf<typeof DayType>;

/** Who may approve one stage of an application. */
export const DayOffApprovalGroup = named(
  'INDIVIDUAL',
  'ALL_MANAGERS',
  'ALL_OWNERS',
  'ALL_MANAGERS_AND_OWNERS',
  'SECTION_MANAGERS',
  'SECTION_OWNERS',
);
export type DayOffApprovalGroup = ValueOf<typeof DayOffApprovalGroup>;

export const DayOffBalanceType = named('ROLLOVER', 'ENTITLEMENT');

/** ADJUSTMENTS_ONLY: the balance is granted case by case, and an application names the grant that it uses. */
export const EntitlementPeriod = named('ANNUAL', 'ANNIVERSARY', 'NONE', 'ADJUSTMENTS_ONLY');
export type EntitlementPeriod = ValueOf<typeof EntitlementPeriod>;

export const LeaveAllocationMethod = named('UPFRONT', 'ACCRUED_BY_COMPLETED_MONTH');
export type LeaveAllocationMethod = ValueOf<typeof LeaveAllocationMethod>;

export const RolloverMethod = named('CARRIED_FORWARD', 'FORFEITED');
export type RolloverMethod = ValueOf<typeof RolloverMethod>;

export const LeaveApplicationEligibility = named('ANYTIME', 'AFTER_PROBATION');
export type LeaveApplicationEligibility = ValueOf<typeof LeaveApplicationEligibility>;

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
