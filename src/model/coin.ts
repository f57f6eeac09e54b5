import type {IsoTime} from '@/core/dates';
import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';

/**
 * RFR ("Rostiva fulfilled") is a gift card that Rostiva buys for the employee. DEDUCT and TOP_UP are made by Rostiva.
 */
export const EngagementCoinHistoryType = named(
  'MANUAL',
  'CHALLENGE',
  'REWARD_REDEMPTION',
  'REWARD_REQUEST_CREATED',
  'REWARD_REQUEST_CANCELLED',
  'REWARD_REQUEST_DECLINED',
  'REWARD_REQUEST_REFUNDED',
  'RFR_REDEEMED',
  'RFR_REFUNDED',
  'DEDUCT',
  'TOP_UP',
);
export type EngagementCoinHistoryType = ValueOf<typeof EngagementCoinHistoryType>;

/** A person's purse. Coins are earned in challenges or given by managers, and buy rewards. */
export interface EngagementCoins {
  id: string;
  userId: string;
  availBalance: number;
}
/** One movement of coins into or out of a purse. */
export interface EngagementCoinHistory {
  id: string;
  type: EngagementCoinHistoryType;
  /** Negative when coins were taken out. */
  coinEffected: number;
  /** The name of the reward or challenge. */
  details?: string | null;
  remark?: string | null;
  changedBy?: string | null;
  createdAt: IsoTime;
  updatedAt?: IsoTime;
}

export const engagementCoinsSchemaKey = 'EngagementCoins';
export const engagementCoinHistoriesSchemaKey = 'EngagementCoinHistories';
export const engagementCoinHistoriesSchema = entity(engagementCoinHistoriesSchemaKey);
export const engagementCoinSchema = entity(engagementCoinsSchemaKey, {
  EngagementCoinHistories: [engagementCoinHistoriesSchema],
});
