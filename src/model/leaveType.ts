import type {IsoTime} from '@/core/dates';
import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';

/** Stands in a form's leave type while none is chosen. */
export const NONE_LEAVE_TYPE = 'NONE';

/**
 * When people get new days of leave: each calendar year, or each year from the day they joined.
 * NONE: the leave has no limit. ADJUSTMENTS_ONLY: days are granted case by case, and an application names its grant.
 */
export const EntitlementPeriod = named('ANNUAL', 'ANNIVERSARY', 'NONE', 'ADJUSTMENTS_ONLY');
export type EntitlementPeriod = ValueOf<typeof EntitlementPeriod>;

/** All days of a period come at its start, or a share of them after each month worked. */
export const LeaveAllocationMethod = named('UPFRONT', 'ACCRUED_BY_COMPLETED_MONTH');
export type LeaveAllocationMethod = ValueOf<typeof LeaveAllocationMethod>;

/** What becomes of the days that are left at the end of a period. */
export const RolloverMethod = named('CARRIED_FORWARD', 'FORFEITED');
export type RolloverMethod = ValueOf<typeof RolloverMethod>;

export const LeaveApplicationEligibility = named('ANYTIME', 'AFTER_PROBATION');
export type LeaveApplicationEligibility = ValueOf<typeof LeaveApplicationEligibility>;

/** A kind of leave that the organisation offers, such as annual or medical leave, with its rules. */
export interface DayOffType {
  id: string;
  name: string;
  /** A few letters, such as "AL". They are written over the picture of a person on leave. */
  shortForm: string;
  entitlementPeriod?: EntitlementPeriod;
  leaveAllocationMethod?: LeaveAllocationMethod;
  leaveApplicationEligibility?: LeaveApplicationEligibility;
  rolloverMethod?: RolloverMethod;
  /** The most days that are carried into the next period. */
  rolloverLimit?: number | null;
  /** Carried days expire this many months into the period. Empty when they don't expire. */
  rolloverExpiry?: number | null;
  /** The days for each period, by years of service, lowest first. Null when there is no limit. */
  entitlement?: readonly {startRange: number; days: number}[] | null;
  isAttachmentRequired?: boolean;
  /** Managers can enter it for their staff. When false, staff must apply for it themselves. */
  isAssignable?: boolean;
  /** A day of this leave counts as a day worked. */
  isWorkingDay?: boolean;
  /** In months. */
  probationPeriod?: number | null;
  /** A day of it counts as the hours that the person's employment names; otherwise as none. */
  useStaffDefaultLeaveHour?: boolean;
  archivedAt?: IsoTime | null;
}

export const dayOffTypesSchemaKey = 'DayOffTypes';
export const dayOffTypesSchema = entity(dayOffTypesSchemaKey);
