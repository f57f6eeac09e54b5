import {api} from '@/core/api';
import type {Records} from '@/core/entitySlice';
import {normalise} from '@/core/normalise';
import {keyBy} from '@/core/values';
import type {ChallengeParticipant, EngagementChallenge} from '@/model/challenge';
import {engagementCoinSchema} from '@/model/coin';
import {
  engagementRewardRedemptionApplicationSchema,
  engagementRewardRedemptionHistorySchema,
  type WogiVirtualCard,
} from '@/model/redemption';
import type {EngagementReward, WogiProduct, WogiProductLine} from '@/model/reward';
import type {ManualProof, RfrOrder} from './actions';

const recordsFrom = async <Row extends {id: string}>(path: string): Promise<Records<Row>> =>
  keyBy((await api.get<readonly Row[] | undefined>(path)).data ?? [], ({id}) => id);

export const challengesApi = {
  showAvailable: () => recordsFrom<EngagementChallenge>('/engagement-challenges/available'),
  updateChallengeParticipantIsSeen: async (challengeId: string, participantId: string) => {
    const path = `/engagement-challenges/${challengeId}/participant-is-seen`;
    return (await api.patch<ChallengeParticipant>(path, {ids: [participantId]}, {repeatable: true})).data;
  },
  uploadManualChallengeProof: async ({challengeId, ...proof}: ManualProof) =>
    (await api.post<ChallengeParticipant>(`/engagement-challenges/${challengeId}/manual-challenge-proofs`, proof)).data,
};

export const coinsApi = {
  showOwn: async () => normalise((await api.get('/engagement-coins/own')).data, engagementCoinSchema),
};

export const rewardsApi = {
  showAvailable: () => recordsFrom<EngagementReward>('/engagement-rewards/available'),
  showActiveWogiProductLine: () => recordsFrom<WogiProductLine>('/rfr/product-lines/available'),
  showWogiProducts: async (id: string) =>
    (await api.get<readonly WogiProduct[]>(`/rfr/productLines/${id}/products`)).data,
};

// The service has one path for reading redemption applications and another for changing them.
const application = async (call: Promise<{data: unknown}>) =>
  normalise((await call).data, engagementRewardRedemptionApplicationSchema);
const applications = async (call: Promise<{data: unknown}>) =>
  normalise((await call).data, [engagementRewardRedemptionApplicationSchema]);

export const rewardRedemptionApplicationsApi = {
  showOwnRedemption: () => applications(api.get('/engagement-reward-redemption-applications/own')),
  updateCreatorHasSeen: (ids: readonly string[]) =>
    applications(api.patch('/rewards-redemption-applications/creator-seen', {ids}, {repeatable: true})),
  createRedemptionRequest: (rewardId: string) =>
    application(api.post(`/rewards-redemption-applications/create/${rewardId}`)),
  cancelRedemptionRequest: (id: string) => application(api.post(`/rewards-redemption-applications/${id}/cancel`)),
  redeemWogiProduct: async (order: RfrOrder) => {
    await api.post('/rfr/redeem', order);
  },
  fetchOwnWogiVirtualCards: () => recordsFrom<WogiVirtualCard>('/rfr/virtual-cards/own'),
  markWogiVirtualCardLinkAsOpened: async (id: string) =>
    (await api.patch<WogiVirtualCard>(`/rfr/virtual-cards/${id}/link-opened`, undefined, {repeatable: true})).data,
};

export const rewardRedemptionHistoriesApi = {
  showRedemptionHistories: async (id: string) =>
    normalise((await api.get(`/engagement-reward-redemption-applications/${id}/histories`)).data, [
      engagementRewardRedemptionHistorySchema,
    ]),
};
