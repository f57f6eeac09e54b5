import type {Action} from 'redux';
import type {RootState} from '../../app/rootReducer';
import type {AnyAsyncAction} from '../../core/asyncAction';
import type {Records} from '../../core/entitySlice';
import {fetchOwnOrgUserDetail} from '../../team/state/actions';
import {fetchAppraisalCycles} from './appraisals';
import {fetchAvailableChallenges} from './challenges';
import {fetchOwnEngagementCoin} from './coins';
import {fetchOwnRewardRedemptionApplications, fetchOwnWogiVirtualCards} from './redemptions';
import {fetchActiveWogiProductLine, fetchAvailableRewards, fetchWogiProducts} from './rewards';
import {sltEngagementEntities} from './root';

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

export const sltIsKnown = (state: RootState, {request}: AnyAsyncAction) =>
  sltEngagementEntities(state).engagementKnownLists[request.type];
