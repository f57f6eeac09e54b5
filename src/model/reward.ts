import {named, type ValueOf} from '@/core/named';

/** OIL is off in lieu: free time. */
export const EngagementRewardType = named('OTHERS', 'VOUCHER', 'COUPON', 'GIFT', 'OIL', 'CASH');
export type EngagementRewardType = ValueOf<typeof EngagementRewardType>;
export const EngagementRewardStatus = named('ACTIVE', 'INACTIVE');
/** When a new employee may first ask for a reward. */
export const EngagementRewardRedemptionSettings = named('AFTER_PROBATION', 'IMMEDIATELY');
export type EngagementRewardRedemptionSetting = ValueOf<typeof EngagementRewardRedemptionSettings>;

export const CardValidity = {DAYS: 'DAYS', NEVER_EXPIRE: 'NEVER', BASED_ON_INVENTORY: 'BASED_ON_INVENTORY'} as const;
export type CardValidity = ValueOf<typeof CardValidity>;
export const CardAmount = named('EXACT', 'RANGE');
export const DiscountType = named('RATE', 'AMOUNT', 'UPLIFT');
export const CardUsage = named('ONE_TIME', 'MULTIPLE');

/** A reward that the organisation itself offers its staff for coins. */
export interface EngagementReward {
  id: string;
  name: string;
  description?: string | null;
  type: EngagementRewardType;
  status: keyof typeof EngagementRewardStatus;
  /** In coins. */
  redemptionCost: number;
  /** In the organisation's currency, for a CASH reward. */
  cashRewardAmount?: number | null;
  imageUrl?: string | null;
  /** How many are left. */
  quantity?: number | null;
}

/** A brand of gift cards. Wogi is the company from which Rostiva buys them. */
export interface WogiProductLine {
  id: string;
  name: string;
  description?: string | null;
  brandLogo?: string | null;
  /** The category under which the catalogue lists it. */
  catalogName: string;
  cardUsage: keyof typeof CardUsage;
}
/** A gift card that staff can buy with coins. */
export interface WogiProduct {
  id: string;
  name: string;
  productImage?: string | null;
  coinPrice: number;
  /** What the card is worth in the shop. */
  baseValueAmount: number;
  validity: CardValidity;
  /** For DAYS: counted from the day of the purchase. */
  validityDays?: number | null;
  isRedemptionInStore: boolean;
  isRedemptionOnline: boolean;
  redemptionInStoreSteps?: string | null;
  redemptionOnlineSteps?: string | null;
  termsAndCondition?: string | null;
}
