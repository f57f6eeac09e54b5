import {named} from '@/core/named';
import {entity} from '@/core/normalise';

export const DayOffBalanceType = named('ROLLOVER', 'ENTITLEMENT');

/** Days in lieu that were granted one by one. */
export interface DayOffAdjustmentBalance {
  id: string;
  availableBalance: number;
  usedBalance: number;
  reason?: string | null;
  startAt?: string;
  expireAt?: string | null;
  adjustmentGroupId: string;
}
export interface DayOffAdjustmentGroup {
  id: string;
  reason?: string | null;
}

/** What is left of this period's days, and of those carried over from the last one. */
export interface DayOffBalance {
  entitlementBalance?: number | null;
  rolloverBalance?: number | null;
  /** When the carried days expire. */
  expiryDate?: string | null;
}
/** By leave type. A type whose days are granted one by one lists its grants. */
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
