import type {IsoTime} from '@/core/dates';
import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';
import type {CardValidity, EngagementRewardType} from './reward';

/** An APPROVED reward waits to be handed over. With FULFILLED the employee has it. */
export const RewardRedemptionStatus = named('PENDING', 'APPROVED', 'FULFILLED', 'DECLINED', 'CANCELLED', 'REFUNDED');
export type RewardRedemptionStatus = ValueOf<typeof RewardRedemptionStatus>;

export const VirtualCardStatus = named('FULFILLED', 'IN_PROGRESS', 'UNDER_REVIEW', 'REFUNDED');
export type VirtualCardStatus = ValueOf<typeof VirtualCardStatus>;

/** An employee asks for one of the organisation's own rewards. A manager decides. */
export interface RedemptionApplication {
  id: string;
  rewardName: string;
  rewardDescription?: string | null;
  rewardType: EngagementRewardType;
  rewardImageUrl?: string | null;
  rewardCoinsCost: number;
  /** In the organisation's currency, for a CASH reward. */
  cashRewardAmount?: number | null;
  /** The pay run that pays out a CASH reward. Months run from 1 to 12. */
  payrunMonth?: number | null;
  payrunYear?: number | null;
  status: RewardRedemptionStatus;
  /** False while there is news for the employee. */
  hasCreatorSeenLastStatusChange?: boolean | null;
  createdAt: IsoTime;
}
/** One change of an application's status. */
export interface RedemptionHistory {
  id: string;
  status: RewardRedemptionStatus;
  remarks?: string | null;
  createdAt: IsoTime;
  createdBy?: string;
}
/** A gift card that the signed-in user bought with coins. */
export interface WogiVirtualCard {
  id: string;
  status: VirtualCardStatus;
  coinPrice: number;
  /** Whoever opens this link can use the card. */
  voucherUrl: string;
  linkOpened: boolean;
  expiryDate?: IsoTime | null;
  createdAt: IsoTime;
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
