import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';
import type {CardValidity, EngagementRewardType} from './reward';

/** An approved reward is still to be handed over, a fulfilled one has been. */
export const RewardRedemptionStatus = named('PENDING', 'APPROVED', 'FULFILLED', 'DECLINED', 'CANCELLED', 'REFUNDED');
export type RewardRedemptionStatus = ValueOf<typeof RewardRedemptionStatus>;

export const VirtualCardStatus = named('FULFILLED', 'IN_PROGRESS', 'UNDER_REVIEW', 'REFUNDED');
export type VirtualCardStatus = ValueOf<typeof VirtualCardStatus>;

/** Somebody asks their organisation for a reward. */
export interface RedemptionApplication {
  id: string;
  rewardName: string;
  rewardDescription?: string | null;
  rewardType: EngagementRewardType;
  rewardImageUrl?: string | null;
  rewardCoinsCost: number;
  cashRewardAmount?: number | null;
  payrunMonth?: number | null;
  payrunYear?: number | null;
  status: RewardRedemptionStatus;
  hasCreatorSeenLastStatusChange?: boolean | null;
  createdAt: string;
}
export interface RedemptionHistory {
  id: string;
  status: RewardRedemptionStatus;
  remarks?: string | null;
  createdAt: string;
  createdBy?: string;
}
/** A gift card that was bought, with its personal link. */
export interface WogiVirtualCard {
  id: string;
  status: VirtualCardStatus;
  coinPrice: number;
  voucherUrl: string;
  linkOpened: boolean;
  expiryDate?: string | null;
  createdAt: string;
  productDetail: {
    name: string;
    productImage?: string | null;
    description?: string | null;
    validity: CardValidity;
    isRedemptionInStore: boolean;
    redemptionInStoreSteps?: string | null;
    isRedemptionOnline: boolean;
    redemptionOnlineSteps?: string | null;
    termsAndCondition?: string | null;
  };
}

export const engagementRewardRedemptionApplicationsSchemaKey = 'EngagementRewardRedemptionApplications';
export const engagementRewardRedemptionHistoriesSchemaKey = 'EngagementRewardRedemptionHistories';
export const engagementRewardRedemptionApplicationSchema = entity(engagementRewardRedemptionApplicationsSchemaKey);
export const engagementRewardRedemptionHistorySchema = entity(engagementRewardRedemptionHistoriesSchemaKey);
