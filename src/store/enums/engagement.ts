import {named, type ValueOf} from '../../core/named';

export const AppraisalReviewProgress = named('AWAITING_REVIEW', 'DRAFT', 'SUBMITTED', 'NO_SUBMISSION', 'PUBLISHED');
export type AppraisalReviewProgress = ValueOf<typeof AppraisalReviewProgress>;
export const AppraisalReviewCycleStatus = named('DRAFT', 'PUBLISHED', 'RUNNING', 'ENDED');
export type AppraisalReviewCycleStatus = ValueOf<typeof AppraisalReviewCycleStatus>;
/** Who reviews: the employees themselves, or the reviewer above them. */
export const AppraisalReviewCycleTypes = named('SELF', 'DOWNWARD');
export type AppraisalReviewCycleType = ValueOf<typeof AppraisalReviewCycleTypes>;
export const AppraisalReviewCycleFinalScores = {...AppraisalReviewCycleTypes, ...named('AVERAGE')};

export const EngagementChallengeStatus = named('DRAFT', 'PUBLISHED', 'ENDED', 'RUNNING');
export type EngagementChallengeStatus = ValueOf<typeof EngagementChallengeStatus>;
export const EngagementChallengeRuleType = named(
  'PUNCTUALITY',
  'PUNCTUALITY_PERCENTAGE',
  'PUNCTUALITY_PERCENTAGE_DAYS',
  'NUMBER_OF_SHIFTS',
  'NUMBER_OF_SHIFTSLOT_CICO',
  'MANUAL',
  'CUSTOM_GOAL',
  'WORK_HOURS',
  'SALES',
  'GOOGLE_REVIEW',
);
export type EngagementChallengeRuleType = ValueOf<typeof EngagementChallengeRuleType>;

// What a participant's progress holds under the type of the challenge's rule.
export const NumberOfShiftTrackedAttribute = named('ATTENDED_SHIFTSLOT_COUNT');
export const NumberOfCicoSlotsTrackedAttribute = named('SHIFTSLOT_CICO_COUNT');
export const PunctualityTrackedAttribute = named('PUNCTUAL_SHIFTSLOT_COUNT');
export const PunctualityPercentageTrackedAttribute = named('PUNCTUAL_SHIFTSLOT_COUNT', 'ASSIGNED_SHIFTSLOT_COUNT');
export const PunctualityPercentageDaysTrackedAttribute = named('PUNCTUAL_DAYS_COUNT', 'TOTAL_WORKING_DAYS');
export const ManualChallengeTrackedAttribute = named('PROGRESS', 'MILESTONE');
export const WorkHoursChallengeTrackedAttribute = named('TOTAL_WORK_HOURS');
export const SalesChallengeTrackedAttribute = named('SALES_STAT');
export const GoogleReviewChallengeTrackedAttribute = named('NUM_OF_QUALIFIED_REVIEWS');

export const ManualChallengeProgress = named('ONGOING', 'IN_REVIEW', 'ACCEPTED', 'REJECTED', 'ENDED');
export type ManualChallengeProgress = ValueOf<typeof ManualChallengeProgress>;
export const ManualChallengeProofType = named('NONE', 'PHOTO_AND_REMARK', 'REMARK');
export type ManualChallengeProofType = ValueOf<typeof ManualChallengeProofType>;
/** The reward goes to the section and is split by work hours; without it each participant earns their own. */
export const ChallengeRewardSplitType = named('WORK_HOURS_PROPORTIONAL');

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

export const EngagementRecurrenceCycleType = named('MONTHLY', 'SEVEN_DAYS');
export const EngagementRecurrenceEndingType = named('NEVER', 'AFTER_X_TIMES');
export const EngagementRecurrenceStatus = named('ACTIVE', 'INACTIVE');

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
export const VirtualCardStatus = named('FULFILLED', 'IN_PROGRESS', 'UNDER_REVIEW', 'REFUNDED');
export type VirtualCardStatus = ValueOf<typeof VirtualCardStatus>;
