import {by} from '@/core/values';
import {
  EngagementChallengeRuleType,
  type ChallengeParticipant,
  type ChallengeTier,
  type EngagementChallenge,
  type TrackedProgress,
} from '@/model/challenge';

// How far somebody has got in a challenge, what that reaches, and what it earns.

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

/** A section without a target reaches none. */
export const getSalesOf = (participant: ChallengeParticipant | undefined, sectionId: string) => {
  const stat = trackedOf(participant, SALES).SALES_STAT?.[sectionId];
  const [actual, target] = [stat?.actualSales ?? 0, stat?.targetSales ?? 0];
  return {
    actual,
    target,
    // amounts have cents, and their difference must not lose one
    surplus: Math.round((actual - target) * 100) / 100,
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

/** With one decimal. */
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

/** Of the first milestone, or of the sections that take part in a sales challenge. It may be far beyond 100. */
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

/** The highest milestone whose threshold is reached. Whoever has not begun has none. */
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

/** A manager decides on manual ones. */
export const getParticipantMilestone = (challenge: EngagementChallenge) =>
  challenge.EngagementChallengeRule.type === MANUAL
    ? (trackedOf(participantOf(challenge), MANUAL).MILESTONE ?? 0)
    : determineMilestone({participantProgress: getOwnProgress(challenge), challengeRewards: tiersOf(challenge)});

/** Whoever has worked too few days has no milestone yet, however punctual they were. */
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

/** From the first milestone to the last. */
export const getCoinRewardString = (tiers: readonly ChallengeTier[]) => {
  if (tiers.length === 1) return String(tiers[0]?.coins ?? 0);
  const [first, last] = [tierOf(tiers, 1), tierOf(tiers, tiers.length)];
  return first && last ? `${first.coins} - ${last.coins}` : '0';
};
