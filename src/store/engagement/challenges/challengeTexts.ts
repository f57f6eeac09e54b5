import type {TFunction} from 'i18next';
import type {EngagementChallengeRuleType, EngagementChallenge} from '@/model/challenge';
import {
  firstThresholdOf,
  getOwnProgress,
  getProgressBase,
  isSingleSectionChallenge,
  participantOf,
  tiersOf,
  trackedOf,
} from './challengeRules';

type Texts = {readonly [Type in EngagementChallengeRuleType]?: string};

const overallTexts: Texts = {
  NUMBER_OF_SHIFTS: '{{progress}}/{{minThreshold}} Shifts Completed',
  NUMBER_OF_SHIFTSLOT_CICO: '{{progress}}/{{minThreshold}} Shifts Clocked In & Out',
  PUNCTUALITY: '{{progress}}/{{minThreshold}} Shifts Punctual',
  PUNCTUALITY_PERCENTAGE: '{{progress}} Shifts Punctual',
  WORK_HOURS: '{{progress}}/{{minThreshold}} Hours Worked',
  SALES: '{{progress}}/{{minThreshold}} Sales Target Achieved',
  GOOGLE_REVIEW: '{{progress}} Qualified Review Received',
};

/** Describes the user's progress in a few words. A manual challenge has no such text, since a manager decides on it. */
export const getChallengeOverallText = (challenge: EngagementChallenge, t: TFunction): string | undefined => {
  const {type} = challenge.EngagementChallengeRule;
  const total = getOwnProgress(challenge);
  const minThreshold = getProgressBase(challenge);
  if (type === 'MANUAL') return undefined;
  if (type === 'SALES' && tiersOf(challenge).length === 1 && isSingleSectionChallenge(challenge)) {
    return total > 0 ? t('Sales Target Achieved') : t('Sales Target Not Achieved');
  }
  const progress =
    type === 'PUNCTUALITY_PERCENTAGE'
      ? (trackedOf(participantOf(challenge), type).PUNCTUAL_SHIFTSLOT_COUNT ?? 0)
      : total;
  const text = overallTexts[type];
  return text ? t(text, {progress, minThreshold}) : `${progress}/${minThreshold}`;
};

interface GoalTexts {
  /** The text without a figure, for a challenge with several milestones. */
  generic: string;
  specific: string;
  /** Shorter texts, for a card with little room. */
  shortGeneric?: string;
  shortSpecific?: string;
}
const starReviews = '{{goalText}}Receive {{goalThreshold}} Star Reviews';
const goalTexts: {readonly [Type in EngagementChallengeRuleType]?: GoalTexts} = {
  NUMBER_OF_SHIFTS: {
    generic: '{{goalText}}Complete Shifts',
    specific: '{{goalText}}Complete {{goalThreshold}} Shifts',
  },
  NUMBER_OF_SHIFTSLOT_CICO: {
    generic: '{{goalText}}Clock In & Out of Shifts',
    specific: '{{goalText}}Clock In & Out for {{goalThreshold}} Shifts',
  },
  PUNCTUALITY: {
    generic: '{{goalText}}Be Punctual for Shifts',
    specific: '{{goalText}}Punctual for {{goalThreshold}} Shifts',
  },
  PUNCTUALITY_PERCENTAGE: {
    generic: '{{goalText}}Be Punctual for Shifts',
    specific: '{{goalText}}{{goalThreshold}}% Shifts Punctual',
  },
  PUNCTUALITY_PERCENTAGE_DAYS: {
    generic: '{{goalText}}Be Punctual (Minimum of {{minWorkingDays}} Working Days)',
    specific: '{{goalText}}{{goalThreshold}}% Working Days Punctual (Minimum of {{minWorkingDays}} Working Days)',
    shortGeneric: '{{goalText}}Be Punctual',
  },
  WORK_HOURS: {
    generic: '{{goalText}}Complete Work Hours',
    specific: '{{goalText}}Complete {{goalThreshold}} hours of work',
    shortSpecific: '{{goalText}}Complete {{goalThreshold}} hours',
  },
  GOOGLE_REVIEW: {generic: starReviews, specific: starReviews},
};

interface GoalTextOptions {
  challenge: EngagementChallenge;
  t: TFunction;
  /** Whether the text begins with "Goal: ". */
  existGoalText?: boolean;
  isShortVersion?: boolean;
  isGeneric?: boolean;
}
export const getGoalText = ({
  challenge,
  t,
  existGoalText = false,
  isShortVersion = false,
  isGeneric = false,
}: GoalTextOptions): string => {
  const {type, minWorkingDays, minWorkHours: hours} = challenge.EngagementChallengeRule;
  const goalText = existGoalText ? t('Goal: ') : '';
  const goalThreshold = firstThresholdOf(challenge);
  if (type === 'MANUAL') {
    const [tier, ...others] = tiersOf(challenge);
    return tier && !others.length
      ? tier.rules || t('Complete the Goal')
      : t('{{goalText}}Complete the goal', {goalText});
  }
  if (type === 'SALES') {
    return !isShortVersion && hours
      ? t('{{goalText}}Achieve Sales Target (Minimum of {{hours}} Work Hours)', {goalText, hours})
      : t('{{goalText}}Achieve Sales Target', {goalText});
  }
  const texts = goalTexts[type];
  if (!texts) return String(goalThreshold);
  const text = isGeneric
    ? (isShortVersion && texts.shortGeneric) || texts.generic
    : (isShortVersion && texts.shortSpecific) || texts.specific;
  return t(text, {goalText, goalThreshold, minWorkingDays: minWorkingDays ?? 0});
};

const progressTexts: Texts = {
  NUMBER_OF_SHIFTSLOT_CICO: '{{ participantProgress }} shifts completed.',
  PUNCTUALITY: '{{ participantProgress }} shifts punctual.',
  PUNCTUALITY_PERCENTAGE: '{{ participantProgress }}% punctual.',
  WORK_HOURS: '{{ participantProgress }} hours worked.',
};
export const getChallengeProgressShortText = ({
  ruleType,
  participantProgress,
  t,
}: {
  ruleType: EngagementChallengeRuleType;
  participantProgress: number;
  t: TFunction;
}) => {
  const text = progressTexts[ruleType];
  return text ? t(text, {participantProgress}) : '';
};
