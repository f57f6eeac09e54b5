import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';

/** RFR is a gift card that Rostiva buys from its vendor. */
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

export interface EngagementCoins {
  id: string;
  userId: string;
  availBalance: number;
}
export interface EngagementCoinHistory {
  id: string;
  type: EngagementCoinHistoryType;
  /** Below zero for coins that were taken. */
  coinEffected: number;
  details?: string | null;
  remark?: string | null;
  changedBy?: string | null;
  createdAt: string;
  updatedAt?: string;
}

export const engagementCoinsSchemaKey = 'EngagementCoins';
export const engagementCoinHistoriesSchemaKey = 'EngagementCoinHistories';
export const engagementCoinHistoriesSchema = entity(engagementCoinHistoriesSchemaKey);
export const engagementCoinSchema = entity(engagementCoinsSchemaKey, {
  EngagementCoinHistories: [engagementCoinHistoriesSchema],
});
