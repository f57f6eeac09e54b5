import type {IsoTime} from '@/core/dates';
import type {Records} from '@/core/entitySlice';
import {named, type ValueOf} from '@/core/named';

export const EngagementChallengeStatus = named('DRAFT', 'PUBLISHED', 'ENDED', 'RUNNING');
export type EngagementChallengeStatus = ValueOf<typeof EngagementChallengeStatus>;
/** What a challenge counts. CICO means clock-in and clock-out. In MANUAL a manager judges the proof that staff send. */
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

// For each rule type, the fields of `TrackedProgress` that the service fills in.
export const NumberOfShiftTrackedAttribute = named('ATTENDED_SHIFTSLOT_COUNT');
export const NumberOfCicoSlotsTrackedAttribute = named('SHIFTSLOT_CICO_COUNT');
export const PunctualityTrackedAttribute = named('PUNCTUAL_SHIFTSLOT_COUNT');
export const PunctualityPercentageTrackedAttribute = named('PUNCTUAL_SHIFTSLOT_COUNT', 'ASSIGNED_SHIFTSLOT_COUNT');
export const PunctualityPercentageDaysTrackedAttribute = named('PUNCTUAL_DAYS_COUNT', 'TOTAL_WORKING_DAYS');
export const ManualChallengeTrackedAttribute = named('PROGRESS', 'MILESTONE');
export const WorkHoursChallengeTrackedAttribute = named('TOTAL_WORK_HOURS');
export const SalesChallengeTrackedAttribute = named('SALES_STAT');
export const GoogleReviewChallengeTrackedAttribute = named('NUM_OF_QUALIFIED_REVIEWS');

/** Where a participant of a MANUAL challenge stands. After a rejection they may send new proof while it runs. */
export const ManualChallengeProgress = named('ONGOING', 'IN_REVIEW', 'ACCEPTED', 'REJECTED', 'ENDED');
export type ManualChallengeProgress = ValueOf<typeof ManualChallengeProgress>;
export const ManualChallengeProofType = named('NONE', 'PHOTO_AND_REMARK', 'REMARK');
export type ManualChallengeProofType = ValueOf<typeof ManualChallengeProofType>;
/** The section earns the reward, and its staff share it by hours worked. Otherwise each participant earns their own. */
export const ChallengeRewardSplitType = named('WORK_HOURS_PROPORTIONAL');

export const EngagementRecurrenceCycleType = named('MONTHLY', 'SEVEN_DAYS');
export const EngagementRecurrenceEndingType = named('NEVER', 'AFTER_X_TIMES');
export const EngagementRecurrenceStatus = named('ACTIVE', 'INACTIVE');

/** The sales of one section while the challenge runs, and the hours by which its staff share the reward. */
interface SectionSales {
  actualSales?: number | null;
  targetSales?: number | null;
  participantWorkhours?: number | null;
  totalSectionQualifiedWorkhours?: number | null;
}
/** A participant's progress as the service measures it. Its fields depend on the type of the challenge's rule. */
export interface TrackedProgress {
  ATTENDED_SHIFTSLOT_COUNT?: number;
  SHIFTSLOT_CICO_COUNT?: number;
  PUNCTUAL_SHIFTSLOT_COUNT?: number;
  ASSIGNED_SHIFTSLOT_COUNT?: number;
  PUNCTUAL_DAYS_COUNT?: number;
  TOTAL_WORKING_DAYS?: number;
  TOTAL_WORK_HOURS?: number;
  PROGRESS?: ManualChallengeProgress;
  /** The milestone that a manager has granted, in a MANUAL challenge. */
  MILESTONE?: number;
  /** By section id. */
  SALES_STAT?: Records<SectionSales>;
  NUM_OF_QUALIFIED_REVIEWS?: Records<number>;
}
/** One milestone of a challenge, and the coins that it earns. */
export interface ChallengeTier {
  /** 1 for the first. */
  milestone: number;
  /** In the unit of the rule: hours, shifts, percent … */
  minThreshold: number;
  coins: number;
  /** The goal in the organisation's own words. Only MANUAL challenges have it. */
  rules?: string;
}

/** One person's part in a challenge. */
export interface ChallengeParticipant {
  id: string;
  challengeId: string;
  isSeen?: boolean;
  /** Holds one entry, under the type of the challenge's rule. */
  challengeProgress?: {readonly [Type in EngagementChallengeRuleType]?: TrackedProgress} | null;
  ManualChallengeProof?: {
    remarks?: string;
    imageLinks?: readonly string[];
    rejectionRemarks?: string | null;
  } | null;
}
/** A goal that the organisation sets for its staff. Who reaches it earns coins, which buy rewards. */
export interface EngagementChallenge {
  id: string;
  name: string;
  description?: string | null;
  status: EngagementChallengeStatus;
  createdAt: IsoTime;
  startedAt: IsoTime;
  endedAt: IsoTime;
  /** Set when somebody ended it before `endedAt`. */
  actualEndedAt?: IsoTime | null;
  /** When the coins were paid out. */
  disbursedAt?: IsoTime | null;
  EngagementChallengeRule: {
    type: EngagementChallengeRuleType;
    proofType?: ManualChallengeProofType;
    /** Staff who have worked fewer days reach no milestone. For PUNCTUALITY_PERCENTAGE_DAYS. */
    minWorkingDays?: number | null;
    /** Staff who have worked fewer hours in a section get no share of its reward. For SALES. */
    minWorkHours?: number | null;
    rewardSplitType?: 'WORK_HOURS_PROPORTIONAL' | null;
    EngagementChallengeRuleRewards: readonly ChallengeTier[];
  };
  /** Holds the signed-in user's own part only. */
  EngagementChallengeParticipants: readonly ChallengeParticipant[];
}
