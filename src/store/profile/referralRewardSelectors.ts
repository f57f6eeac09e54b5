import {createSelector} from 'reselect';
import type {ReferralReward, ReferralRewardTrigger} from '@/model/referralReward';
import type {RootState} from '@/store/rootReducer';

const sltReferralRewards = ({entities}: RootState) => entities.referralRewards.list;
export const sltReferralRewardsByTrigger = createSelector(
  [sltReferralRewards],
  rewards =>
    Object.fromEntries(Object.values(rewards).map(reward => [reward.trigger, reward])) as Partial<
      Record<ReferralRewardTrigger, ReferralReward>
    >,
);
