import type {Action} from 'redux';
import type {ListState} from '@/core/entitySlice';
import type {ReferralReward} from '@/model/referralReward';
import {fetchReferralRewards} from './actions';

export const referralRewards = (
  state: ListState<ReferralReward> = {list: {}},
  action: Action,
): ListState<ReferralReward> => (fetchReferralRewards.success.match(action) ? {list: action.payload} : state);
