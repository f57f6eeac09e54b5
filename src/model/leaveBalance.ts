import type {IsoTime} from '@/core/dates';
import {named} from '@/core/named';
import {entity} from '@/core/normalise';

/** The two parts of a balance: days carried over from the last period, and those of this one. */
export const DayOffBalanceType = named('ROLLOVER', 'ENTITLEMENT');

/** A few days of leave that one person was granted for a reason, such as a free day for work on a holiday. */
export interface DayOffAdjustmentBalance {
  id: string;
  /** All the days granted, those already used among them. */
  availableBalance: number;
  usedBalance: number;
  reason?: string | null;
  startAt?: IsoTime;
  /** Null when the days never expire. */
  expireAt?: IsoTime | null;
  adjustmentGroupId: string;
}
/** One reason for which several people were granted days. */
export interface DayOffAdjustmentGroup {
  id: string;
  reason?: string | null;
}

/** The days that a person has left of one leave type. */
export interface DayOffBalance {
  /** Of this period. */
  entitlementBalance?: number | null;
  /** Carried over from the last period. */
  rolloverBalance?: number | null;
  /** When the carried days expire. */
  expiryDate?: IsoTime | null;
}
/** A person's balances by leave type. For a type that is granted case by case it lists the grants. */
export type DayOffBalanceSummary = Readonly<
  Record<string, DayOffBalance | readonly DayOffAdjustmentBalance[] | null | undefined>
>;

export const dayOffAdjustmentBalanceSchemaKey = 'DayOffAdjustmentBalance';
export const dayOffAdjustmentGroupSchemaKey = 'DayOffAdjustmentGroup';
export const dayOffAdjustmentGroupWithoutBalanceSchema = entity(dayOffAdjustmentGroupSchemaKey);
export const dayOffAdjustmentBalanceWithGroupSchema = entity(dayOffAdjustmentBalanceSchemaKey, {
  DayOffAdjustmentGroup: dayOffAdjustmentGroupWithoutBalanceSchema,
});
export const dayOffAdjustmentBalanceSchema = entity(dayOffAdjustmentBalanceSchemaKey);
export const dayOffAdjustmentGroupSchema = entity(dayOffAdjustmentGroupSchemaKey, {
  DayOffAdjustmentBalance: [dayOffAdjustmentBalanceSchema],
});
