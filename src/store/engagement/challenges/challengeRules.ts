import {by, toTwoDecimals} from '@/core/values';
import {
  EngagementChallengeRuleType,
  type ChallengeParticipant,
  type ChallengeTier,
  type EngagementChallenge,
  type TrackedProgress,
} from '@/model/challenge';

// Functions on the progress in a challenge, the milestones it reaches, and the coins it earns.

type RuleType = EngagementChallengeRuleType;
const {SALES, GOOGLE_REVIEW, MANUAL, PUNCTUALITY_PERCENTAGE_DAYS} = EngagementChallengeRuleType;

export const participantOf = (challenge: EngagementChallenge): ChallengeParticipant | undefined =>
  challenge.EngagementChallengeParticipants[0];
export const trackedOf = (participant: ChallengeParticipant | undefined, type: RuleType): TrackedProgress =>
  participant?.challengeProgress?.[type] ?? {};
export const tiersOf = ({EngagementChallengeRule: rule}: EngagementChallenge) => rule.EngagementChallengeRuleRewards;
export const tierOf = (tiers: readonly ChallengeTier[], milestone: number) =>
  tiers.find(tier => tier.milestone === milestone);
export const firstThresholdOf = (challenge: EngagementChallenge) => tierOf(tiersOf(challenge), 1)?.minThreshold ?? 0;

// Sections

export const isSectionBasedChallenge = ({EngagementChallengeRule: {type}}: EngagementChallenge) =>
  type === SALES || type === GOOGLE_REVIEW;
export const getSectionIds = (challenge: EngagementChallenge): readonly string[] => {
  const {type} = challenge.EngagementChallengeRule;
  const {SALES_STAT, NUM_OF_QUALIFIED_REVIEWS} = trackedOf(participantOf(challenge), type);
  return Object.keys((type === SALES && SALES_STAT) || (type === GOOGLE_REVIEW && NUM_OF_QUALIFIED_REVIEWS) || {});
};
export const isSingleSectionChallenge = (challenge: EngagementChallenge) => getSectionIds(challenge).length === 1;
export const isMultipleSectionSalesChallenge = (challenge: EngagementChallenge) =>
  challenge.EngagementChallengeRule.type === SALES && getSectionIds(challenge).length > 1;

/** Returns a section's sales figures. A section without a target never achieves it. */
export const getSalesOf = (participant: ChallengeParticipant | undefined, sectionId: string) => {
  const stat = trackedOf(participant, SALES).SALES_STAT?.[sectionId];
  const [actual, target] = [stat?.actualSales ?? 0, stat?.targetSales ?? 0];
  return {
    actual,
    target,
    // amounts have cents, so their difference is rounded to two decimals
    surplus: toTwoDecimals(actual - target),
    hours: stat?.participantWorkhours ?? 0,
    poolHours: stat?.totalSectionQualifiedWorkhours ?? 0,
    isAchieved: target > 0 && actual >= target,
  };
};
export const getNumOfSectionsAchievingGoal = (participant: ChallengeParticipant | undefined) => {
  const ids = Object.keys(trackedOf(participant, SALES).SALES_STAT ?? {});
  return {
    totalNumOfParticipatingSections: ids.length,
    numOfSectionsAchievingGoal: ids.filter(id => getSalesOf(participant, id).isAchieved).length,
  };
};

// Progress

/** Returns a percentage with one decimal. */
const percentOf = (part = 0, whole = 0) => (whole ? Math.round((part * 1000) / whole) / 10 : 0);

const salesProgress = (participant: ChallengeParticipant | undefined) => {
  const [sectionId = '', ...others] = Object.keys(trackedOf(participant, SALES).SALES_STAT ?? {});
  if (others.length) return getNumOfSectionsAchievingGoal(participant).numOfSectionsAchievingGoal;
  const {target, surplus} = getSalesOf(participant, sectionId);
  return target > 0 ? surplus : 0;
};

const getChallengeParticipantProgress = (participant: ChallengeParticipant | undefined, type: RuleType): number => {
  const tracked = trackedOf(participant, type);
  switch (type) {
    case 'NUMBER_OF_SHIFTS':
      return tracked.ATTENDED_SHIFTSLOT_COUNT ?? 0;
    case 'NUMBER_OF_SHIFTSLOT_CICO':
      return tracked.SHIFTSLOT_CICO_COUNT ?? 0;
    case 'PUNCTUALITY':
      return tracked.PUNCTUAL_SHIFTSLOT_COUNT ?? 0;
    case 'PUNCTUALITY_PERCENTAGE':
      return percentOf(tracked.PUNCTUAL_SHIFTSLOT_COUNT, tracked.ASSIGNED_SHIFTSLOT_COUNT);
    case 'PUNCTUALITY_PERCENTAGE_DAYS':
      return percentOf(tracked.PUNCTUAL_DAYS_COUNT, tracked.TOTAL_WORKING_DAYS);
    case 'MANUAL':
      return tracked.PROGRESS === 'ACCEPTED' ? 100 : 0;
    case 'WORK_HOURS':
      return tracked.TOTAL_WORK_HOURS ?? 0;
    case 'SALES':
      return salesProgress(participant);
    case 'GOOGLE_REVIEW':
      return Object.values(tracked.NUM_OF_QUALIFIED_REVIEWS ?? {}).reduce((sum, count) => sum + count, 0);
    default:
      return 0;
  }
};
export const getOwnProgress = (challenge: EngagementChallenge) =>
  getChallengeParticipantProgress(participantOf(challenge), challenge.EngagementChallengeRule.type);

/**
 * Returns the progress as a percentage of the first milestone; in a sales challenge, of the number of sections. It may
 * be far above 100.
 */
export const getChallengeProgressPercentage = (challenge: EngagementChallenge) => {
  const progress = getOwnProgress(challenge);
  const base = getProgressBase(challenge);
  return progress ? (progress / base) * 100 : 0;
};
export const getProgressBase = (challenge: EngagementChallenge) =>
  challenge.EngagementChallengeRule.type === SALES
    ? getNumOfSectionsAchievingGoal(participantOf(challenge)).totalNumOfParticipatingSections
    : firstThresholdOf(challenge);

// Milestones

export const byMilestone = (tiers: readonly ChallengeTier[]) => [...tiers].sort(by(({milestone}) => milestone));

/** Returns the highest milestone whose threshold is reached. Without any progress it is 0. */
export const determineMilestone = ({
  participantProgress,
  challengeRewards,
}: {
  participantProgress: number;
  challengeRewards: readonly ChallengeTier[];
}) =>
  participantProgress > 0
    ? Math.max(
        0,
        ...challengeRewards
          .filter(({minThreshold}) => minThreshold <= participantProgress)
          .map(({milestone}) => milestone),
      )
    : 0;

/** Returns the milestone that the participant has reached. In a manual challenge a manager sets it. */
export const getParticipantMilestone = (challenge: EngagementChallenge) =>
  challenge.EngagementChallengeRule.type === MANUAL
    ? (trackedOf(participantOf(challenge), MANUAL).MILESTONE ?? 0)
    : determineMilestone({participantProgress: getOwnProgress(challenge), challengeRewards: tiersOf(challenge)});

/** Whether the participant has worked enough days to reach a milestone. Only one kind of challenge asks for that. */
export const getIsMinimumQualifierHit = ({challenge}: {challenge: EngagementChallenge}) => {
  const {type, minWorkingDays} = challenge.EngagementChallengeRule;
  if (type !== PUNCTUALITY_PERCENTAGE_DAYS) return true;
  return (trackedOf(participantOf(challenge), type).TOTAL_WORKING_DAYS ?? 0) >= (minWorkingDays ?? 0);
};

// Coins

export const getCoinsFromMilestone = ({
  participantMilestone,
  rewards,
}: {
  participantMilestone: number;
  rewards: readonly ChallengeTier[];
}) => (participantMilestone && tierOf(rewards, participantMilestone)?.coins) || 0;

/** Returns the coins of the first and the last milestone, such as "10 - 50". */
export const getCoinRewardString = (tiers: readonly ChallengeTier[]) => {
  if (tiers.length === 1) return String(tiers[0]?.coins ?? 0);
  const [first, last] = [tierOf(tiers, 1), tierOf(tiers, tiers.length)];
  return first && last ? `${first.coins} - ${last.coins}` : '0';
};
