import {combineReducers} from 'redux';
import {entitySlice, withoutRecord, type ListState, type ReceivedAction, type Records} from '@/core/entitySlice';
import type {Claim, ClaimApprover, ClaimType} from '@/model/claim';
import {
  claimsActions,
  createClaim,
  fetchClaimTypes,
  fetchOwnClaimApprovers,
  fetchOwnClaims,
  withdrawClaim,
} from './actions';

interface FetchedState<Entity> extends ListState<Entity> {
  readonly loading: boolean;
  /** Why the list could not be fetched the last time. */
  readonly failure?: unknown;
}
/** What a fetch brings is all there is. */
const answersOf = <Entity>({success}: {success: {type: string}}) => ({
  [success.type]: (state: FetchedState<Entity>, {payload}: ReceivedAction<Records<Entity> | undefined>) => ({
    ...state,
    list: payload ?? {},
    failure: undefined,
  }),
});

const claims = entitySlice<Claim, FetchedState<Claim>>('claims', {
  initial: {loading: false},
  busy: {loading: Object.values(claimsActions)},
  failure: {failure: [fetchOwnClaims]},
  on: {
    ...answersOf<Claim>(fetchOwnClaims),
    [createClaim.success.type]: (state, {payload}: ReceivedAction<Claim | undefined>) =>
      payload ? {...state, list: {...state.list, [payload.id]: payload}} : state,
    [withdrawClaim.success.type]: (state, {payload}: ReceivedAction<Partial<Claim> | undefined>) =>
      payload?.id ? {...state, list: withoutRecord(state.list, payload.id)} : state,
  },
});

const claimTypes = entitySlice<ClaimType, FetchedState<ClaimType>>('claimTypes', {
  initial: {loading: false},
  busy: {loading: [fetchClaimTypes]},
  failure: {failure: [fetchClaimTypes]},
  on: answersOf<ClaimType>(fetchClaimTypes),
});

interface ClaimApproversState {
  readonly own: ClaimApprover;
  readonly loading: boolean;
}
const noApprovers: ClaimApproversState = {own: {}, loading: false};
const claimApprovers = (state = noApprovers, action: {type: string}): ClaimApproversState => {
  if (fetchOwnClaimApprovers.request.match(action)) return {...state, loading: true};
  if (fetchOwnClaimApprovers.success.match(action)) return {own: action.payload ?? {}, loading: false};
  if (fetchOwnClaimApprovers.failure.match(action)) return {...state, loading: false};
  return state;
};

export const claimsModuleReducer = combineReducers({
  entities: combineReducers({claims, claimTypes, claimApprovers}),
});
