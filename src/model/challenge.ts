import type {Records} from '@/core/entitySlice';
import {named, type ValueOf} from '@/core/named';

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

export const EngagementRecurrenceCycleType = named('MONTHLY', 'SEVEN_DAYS');
export const EngagementRecurrenceEndingType = named('NEVER', 'AFTER_X_TIMES');
export const EngagementRecurrenceStatus = named('ACTIVE', 'INACTIVE');

/** What the service knows of one section's sales, and of the hours behind them. */
interface SectionSales {
  actualSales?: number | null;
  targetSales?: number | null;
  participantWorkhours?: number | null;
  totalSectionQualifiedWorkhours?: number | null;
}
/** What the service has measured. Which of it there is depends on the challenge's rule. */
export interface TrackedProgress {
  ATTENDED_SHIFTSLOT_COUNT?: number;
  SHIFTSLOT_CICO_COUNT?: number;
  PUNCTUAL_SHIFTSLOT_COUNT?: number;
  ASSIGNED_SHIFTSLOT_COUNT?: number;
  PUNCTUAL_DAYS_COUNT?: number;
  TOTAL_WORKING_DAYS?: number;
  TOTAL_WORK_HOURS?: number;
  /** Of a manual goal: where it stands, and the milestone that a manager has granted. */
  PROGRESS?: ManualChallengeProgress;
  MILESTONE?: number;
  /** By section. */
  SALES_STAT?: Records<SectionSales>;
  NUM_OF_QUALIFIED_REVIEWS?: Records<number>;
}
/** One milestone of a challenge: its threshold is in the unit of the rule. */
export interface ChallengeTier {
  milestone: number;
  minThreshold: number;
  coins: number;
  /** The goal in the organisation's words, where a manager judges. */
  rules?: string;
}

export interface ChallengeParticipant {
  id: string;
  challengeId: string;
  isSeen?: boolean;
  /** Under the type of the challenge's rule. */
  challengeProgress?: {readonly [Type in EngagementChallengeRuleType]?: TrackedProgress} | null;
  ManualChallengeProof?: {
    remarks?: string;
    imageLinks?: readonly string[];
    rejectionRemarks?: string | null;
  } | null;
}
/** A goal that the organisation sets for its staff, and that earns coins. */
export interface EngagementChallenge {
  id: string;
  name: string;
  description?: string | null;
  status: EngagementChallengeStatus;
  createdAt: string;
  startedAt: string;
  endedAt: string;
  /** When it was ended by hand before its time. */
  actualEndedAt?: string | null;
  disbursedAt?: string | null;
  EngagementChallengeRule: {
    type: EngagementChallengeRuleType;
    proofType?: ManualChallengeProofType;
    minWorkingDays?: number | null;
    minWorkHours?: number | null;
    rewardSplitType?: 'WORK_HOURS_PROPORTIONAL' | null;
    EngagementChallengeRuleRewards: readonly ChallengeTier[];
  };
  /** The signed-in user's own participation. */
  EngagementChallengeParticipants: readonly ChallengeParticipant[];
}
