import type {ChallengeParticipant, EngagementChallenge} from '@/model/challenge';
import {GINZA, MATCHA, SHIBUYA} from './people';
import {table, type OfMember, type OfOrganisation} from './table';
import {daysFrom} from './times';

type Challenge = OfOrganisation<Omit<EngagementChallenge, 'EngagementChallengeParticipants'>>;
type Rule = Challenge['EngagementChallengeRule'];

/** The milestones of a challenge: how much each asks for, and its coins. */
const rewards = (...tiers: readonly (readonly [minThreshold: number, coins: number, rules?: string])[]) => ({
  EngagementChallengeRuleRewards: tiers.map(([minThreshold, coins, rules], index) => ({
    milestone: index + 1,
    minThreshold,
    coins,
    ...(rules && {rules}),
  })),
});

/** Challenges of every kind at Matcha Stand, in which its part-timer Mei Ling takes part. */
export const createChallenges = (now: Date) => {
  const inDays = (days: number) => daysFrom(now, days);
  const challenges = table<Challenge>();
  const participants = table<OfMember<ChallengeParticipant>>();

  const add = (
    id: string,
    name: string,
    rule: Rule,
    progress: NonNullable<ChallengeParticipant['challengeProgress']>[Rule['type']],
    {
      proof,
      isNew,
      ...others
    }: Partial<Challenge> & {
      proof?: ChallengeParticipant['ManualChallengeProof'];
      isNew?: boolean;
    } = {},
  ) => {
    const days = challenges.size + 3;
    challenges.set(id, {
      id,
      organisationId: MATCHA,
      name,
      status: 'RUNNING',
      createdAt: inDays(-days),
      startedAt: inDays(-days),
      endedAt: inDays(30 - days),
      EngagementChallengeRule: rule,
      ...others,
    });
    participants.set(`${id}-u2`, {
      id: `${id}-u2`,
      organisationId: MATCHA,
      userId: 'u2',
      challengeId: id,
      isSeen: !isNew,
      challengeProgress: {[rule.type]: progress},
      ManualChallengeProof: proof ?? null,
    });
  };
  const ended = {status: 'ENDED', endedAt: inDays(-1)} as const;

  add(
    'clocked-shifts',
    'Be there, and clock it',
    {type: 'NUMBER_OF_SHIFTSLOT_CICO', ...rewards([5, 50], [10, 100], [20, 250])},
    {SHIFTSLOT_CICO_COUNT: 12},
    {isNew: true, description: 'Clock in and out of every shift. The rules: https://example.com/challenges'},
  );
  add(
    'latte-art',
    'Latte art',
    {type: 'MANUAL', proofType: 'PHOTO_AND_REMARK', ...rewards([1, 80, 'Pour a leaf.'])},
    {PROGRESS: 'ONGOING'},
    {isNew: true},
  );
  add(
    'thank-you',
    'Thank a colleague',
    {
      type: 'MANUAL',
      proofType: 'REMARK',
      ...rewards([1, 20, 'Thank one colleague'], [2, 50, 'Thank three colleagues']),
    },
    {PROGRESS: 'REJECTED'},
    {proof: {remarks: 'Thanks!', imageLinks: [], rejectionRemarks: 'Whom did you thank, and for what?'}},
  );
  add(
    'ginza-sales',
    'Ginza sells more',
    {type: 'SALES', minWorkHours: 10, ...rewards([200, 50], [1000, 150])},
    {SALES_STAT: {[GINZA]: {actualSales: 5600, targetSales: 5000, participantWorkhours: 24}}},
  );
  add(
    'punctual-days',
    'Never late',
    {type: 'PUNCTUALITY_PERCENTAGE_DAYS', minWorkingDays: 10, ...rewards([80, 60], [100, 120])},
    {PUNCTUAL_DAYS_COUNT: 4, TOTAL_WORKING_DAYS: 5},
  );
  add(
    'punctual-shifts',
    'On time, mostly',
    {type: 'PUNCTUALITY_PERCENTAGE', ...rewards([70, 40], [80, 60], [90, 100])},
    {PUNCTUAL_SHIFTSLOT_COUNT: 7, ASSIGNED_SHIFTSLOT_COUNT: 9},
  );
  add('early-bird', 'Early bird', {type: 'PUNCTUALITY', ...rewards([10, 70])}, {PUNCTUAL_SHIFTSLOT_COUNT: 7});
  add(
    'reviews',
    'Happy guests',
    {type: 'GOOGLE_REVIEW', ...rewards([4, 10])},
    {NUM_OF_QUALIFIED_REVIEWS: {[GINZA]: 3, [SHIBUYA]: 2}},
  );
  add(
    'hours',
    'Busy month',
    {type: 'WORK_HOURS', ...rewards([20, 20], [40, 50], [60, 90], [80, 150])},
    {TOTAL_WORK_HOURS: 82.5},
    ended,
  );
  add(
    'both-shops',
    'Both shops together',
    {type: 'SALES', rewardSplitType: 'WORK_HOURS_PROPORTIONAL', minWorkHours: 10, ...rewards([0, 100], [500, 300])},
    {
      SALES_STAT: {
        [GINZA]: {
          actualSales: 8800,
          targetSales: 8000,
          participantWorkhours: 30,
          totalSectionQualifiedWorkhours: 120,
        },
        [SHIBUYA]: {
          actualSales: 3100,
          targetSales: 4000,
          participantWorkhours: 8,
          totalSectionQualifiedWorkhours: 90,
        },
      },
    },
    {...ended, actualEndedAt: inDays(-2), disbursedAt: inDays(-1)},
  );
  add(
    'shifts',
    'Ten shifts',
    {type: 'NUMBER_OF_SHIFTS', ...rewards([5, 50], [10, 100])},
    {ATTENDED_SHIFTSLOT_COUNT: 6},
    ended,
  );
  return {challenges, participants};
};
