import type {Action} from 'redux';
import type {AnyAsyncAction} from '@/core/asyncAction';
import type {Records} from '@/core/entitySlice';
import {fetchOwnOrgUserDetail} from '@/store/team/actions';
import {
  fetchActiveWogiProductLine,
  fetchAppraisalCycles,
  fetchAvailableChallenges,
  fetchAvailableRewards,
  fetchOwnEngagementCoin,
  fetchOwnRewardRedemptionApplications,
  fetchOwnWogiVirtualCards,
  fetchWogiProducts,
} from './actions';

const reads: readonly AnyAsyncAction[] = [
  fetchAvailableChallenges,
  fetchAppraisalCycles,
  // tells who the user is to an appraisal
  fetchOwnOrgUserDetail,
  fetchOwnEngagementCoin,
  fetchAvailableRewards,
  fetchActiveWogiProductLine,
  fetchWogiProducts,
  fetchOwnRewardRedemptionApplications,
  fetchOwnWogiVirtualCards,
];

/** By the request: whether the list is known, since an empty one may only not have come. False once that has failed. */
export const engagementKnownLists = (state: Records<boolean> = {}, action: Action<string>): Records<boolean> => {
  // every brand has its own gift cards
  if (fetchWogiProducts.request.match(action)) return {...state, [action.type]: false};
  const read = reads.find(({success, failure}) => [success.type, failure.type].includes(action.type));
  if (!read) return state;
  const {type} = read.request;
  return {...state, [type]: action.type === read.success.type || state[type] === true};
};
