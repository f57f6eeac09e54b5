import {api} from '@/core/api';
import {keyBy} from '@/core/values';
import type {ReferralReward} from '@/model/referralReward';

export const referralRewardsApi = {
  show: async () => {
    const {data} = await api.get<readonly ReferralReward[] | undefined>('/referral-rewards');
    return keyBy(data || [], ({id}) => id);
  },
};
