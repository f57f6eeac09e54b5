import {named, type ValueOf} from '@/core/named';

/** OIL is time off in lieu. */
export const EngagementRewardType = named('OTHERS', 'VOUCHER', 'COUPON', 'GIFT', 'OIL', 'CASH');
export type EngagementRewardType = ValueOf<typeof EngagementRewardType>;
export const EngagementRewardStatus = named('ACTIVE', 'INACTIVE');
export const EngagementRewardRedemptionSettings = named('AFTER_PROBATION', 'IMMEDIATELY');
export type EngagementRewardRedemptionSetting = ValueOf<typeof EngagementRewardRedemptionSettings>;

export const CardValidity = {DAYS: 'DAYS', NEVER_EXPIRE: 'NEVER', BASED_ON_INVENTORY: 'BASED_ON_INVENTORY'} as const;
export type CardValidity = ValueOf<typeof CardValidity>;
export const CardAmount = named('EXACT', 'RANGE');
export const DiscountType = named('RATE', 'AMOUNT', 'UPLIFT');
export const CardUsage = named('ONE_TIME', 'MULTIPLE');

/** What the organisation itself gives for coins. */
export interface EngagementReward {
  id: string;
  name: string;
  description?: string | null;
  type: EngagementRewardType;
  status: keyof typeof EngagementRewardStatus;
  redemptionCost: number;
  cashRewardAmount?: number | null;
  imageUrl?: string | null;
  quantity?: number | null;
}

/** A brand of gift cards. */
export interface WogiProductLine {
  id: string;
  name: string;
  description?: string | null;
  brandLogo?: string | null;
  catalogName: string;
  cardUsage: keyof typeof CardUsage;
}
/** A gift card of a brand. */
export interface WogiProduct {
  id: string;
  name: string;
  productImage?: string | null;
  coinPrice: number;
  baseValueAmount: number;
  validity: CardValidity;
  validityDays?: number | null;
  isRedemptionInStore: boolean;
  isRedemptionOnline: boolean;
  redemptionInStoreSteps?: string | null;
  redemptionOnlineSteps?: string | null;
  termsAndCondition?: string | null;
}
