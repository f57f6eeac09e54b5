import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';

/** In day-off forms: no leave type is chosen. */
export const NONE_LEAVE_TYPE = 'NONE';

/** ADJUSTMENTS_ONLY: the balance is granted case by case, and an application names the grant that it uses. */
export const EntitlementPeriod = named('ANNUAL', 'ANNIVERSARY', 'NONE', 'ADJUSTMENTS_ONLY');
export type EntitlementPeriod = ValueOf<typeof EntitlementPeriod>;

export const LeaveAllocationMethod = named('UPFRONT', 'ACCRUED_BY_COMPLETED_MONTH');
export type LeaveAllocationMethod = ValueOf<typeof LeaveAllocationMethod>;

export const RolloverMethod = named('CARRIED_FORWARD', 'FORFEITED');
export type RolloverMethod = ValueOf<typeof RolloverMethod>;

export const LeaveApplicationEligibility = named('ANYTIME', 'AFTER_PROBATION');
export type LeaveApplicationEligibility = ValueOf<typeof LeaveApplicationEligibility>;

export interface DayOffType {
  id: string;
  name: string;
  /** The few letters that stand over the picture of who is away. */
  shortForm: string;
  entitlementPeriod?: EntitlementPeriod;
  leaveAllocationMethod?: LeaveAllocationMethod;
  leaveApplicationEligibility?: LeaveApplicationEligibility;
  rolloverMethod?: RolloverMethod;
  /** The most days that go over into the next period. */
  rolloverLimit?: number | null;
  /** For how many months of a period the days of the last one stay usable. */
  rolloverExpiry?: number | null;
  /** Days a period by years of service, in ascending order; null for no limit. */
  entitlement?: readonly {startRange: number; days: number}[] | null;
  isAttachmentRequired?: boolean;
  /** False when staff must apply for it themselves. */
  isAssignable?: boolean;
  /** A day of it counts as worked. */
  isWorkingDay?: boolean;
  /** In months. */
  probationPeriod?: number | null;
  useStaffDefaultLeaveHour?: boolean;
  archivedAt?: string | null;
}

export const dayOffTypesSchemaKey = 'DayOffTypes';
export const dayOffTypesSchema = entity(dayOffTypesSchemaKey);
