import type {ChallengeParticipant, EngagementChallenge} from '../../src/engagement/state/challenges';
import type {EngagementCoinHistory} from '../../src/engagement/state/coins';
import type {RedemptionApplication, RedemptionHistory, WogiVirtualCard} from '../../src/engagement/state/redemptions';
import type {EngagementReward, WogiProduct, WogiProductLine} from '../../src/engagement/state/rewards';
import {MATCHA} from './people';
import {table} from './table';

type OfOrganisation = {organisationId: string};
type OfMember = OfOrganisation & {userId: string};
type Challenge = Omit<EngagementChallenge, 'EngagementChallengeParticipants'> & OfOrganisation;

/** Matcha Stand has the engagement module; its part-timer Mei Ling takes part. */
export const createEngagement = (now: Date) => {
  const inDays = (days: number) => new Date(now.getTime() + days * 24 * 60 * 60 * 1000).toISOString();
  const mine = {organisationId: MATCHA, userId: 'u2'};

  const challenge = (id: string, name: string, rule: Challenge['EngagementChallengeRule']): Challenge => ({
    id,
    organisationId: MATCHA,
    name,
    status: 'RUNNING',
    createdAt: inDays(-7),
    startedAt: inDays(-7),
    endedAt: inDays(21),
    EngagementChallengeRule: rule,
  });
  const participant = (challengeId: string, challengeProgress: ChallengeParticipant['challengeProgress']) => ({
    ...mine,
    id: `${challengeId}-u2`,
    challengeId,
    isSeen: false,
    challengeProgress,
  });
  const reward = (id: string, name: string, redemptionCost: number) =>
    ({id, organisationId: MATCHA, name, type: 'GIFT', status: 'ACTIVE', redemptionCost, quantity: 10}) as const;
  const giftCard = (value: number) =>
    ({
      id: `books-${value}`,
      productLineId: 'books',
      name: `Paper & Ink ${value}`,
      coinPrice: value * 10,
      baseValueAmount: value,
      validity: 'NEVER',
      isRedemptionInStore: true,
      isRedemptionOnline: false,
      redemptionInStoreSteps: 'Show the code at the till.',
      termsAndCondition: 'Valid in every shop of the brand.',
    }) as const;

  return {
    challenges: table([
      challenge('shifts', 'Ten shifts', {
        type: 'NUMBER_OF_SHIFTS',
        EngagementChallengeRuleRewards: [
          {milestone: 1, minThreshold: 5, coins: 50},
          {milestone: 2, minThreshold: 10, coins: 100},
        ],
      }),
      challenge('latte-art', 'Latte art', {
        type: 'MANUAL',
        proofType: 'REMARK',
        EngagementChallengeRuleRewards: [{milestone: 1, minThreshold: 1, coins: 80, rules: 'Pour a leaf.'}],
      }),
    ]),
    participants: table<ChallengeParticipant & OfMember>([
      participant('shifts', {NUMBER_OF_SHIFTS: {ATTENDED_SHIFTSLOT_COUNT: 6}}),
      participant('latte-art', {MANUAL: {PROGRESS: 'ONGOING'}}),
    ]),
    coinHistories: table<EngagementCoinHistory & OfMember>([
      {...mine, id: 'welcome-coins', type: 'MANUAL', coinEffected: 200, remark: 'Welcome!', createdAt: inDays(-7)},
    ]),
    rewards: table<EngagementReward & OfOrganisation>([
      reward('mug', 'A mug of your own', 120),
      reward('apron', 'An apron with your name', 300),
    ]),
    redemptions: table<RedemptionApplication & OfMember & {rewardId: string}>(),
    redemptionHistories: table<RedemptionHistory & OfMember & {applicationId: string}>(),
    giftCardBrands: table<WogiProductLine>([
      {id: 'books', name: 'Paper & Ink', catalogName: 'Books', cardUsage: 'ONE_TIME'},
    ]),
    giftCardProducts: table<WogiProduct & {productLineId: string}>([10, 25].map(giftCard)),
    giftCards: table<WogiVirtualCard & OfMember>(),
  };
};
