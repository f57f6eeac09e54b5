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
  // the appraisals need it to find the user's reviews
  fetchOwnOrgUserDetail,
  fetchOwnEngagementCoin,
  fetchAvailableRewards,
  fetchActiveWogiProductLine,
  fetchWogiProducts,
  fetchOwnRewardRedemptionApplications,
  fetchOwnWogiVirtualCards,
];

/**
 * Tells whether a list has been loaded, by the type of its request. Without that nobody could tell an empty list from
 * one that has not arrived yet. Absent before the first answer, and false if that was a failure.
 */
export const engagementKnownLists = (state: Records<boolean> = {}, action: Action<string>): Records<boolean> => {
  // every brand has its own gift cards, so this list is unknown again with each request
  if (fetchWogiProducts.request.match(action)) return {...state, [action.type]: false};
  const read = reads.find(({success, failure}) => [success.type, failure.type].includes(action.type));
  if (!read) return state;
  const {type} = read.request;
  return {...state, [type]: action.type === read.success.type || state[type] === true};
};
