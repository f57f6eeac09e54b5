import {combineReducers} from 'redux';
import type {AsyncAction} from '@/core/asyncAction';
import {entitySlice, when, withoutRecord, type Answer, type ListState, type Records} from '@/core/entitySlice';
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
  /** Whether the list has ever been fetched. It may be empty. */
  readonly isKnown: boolean;
  /** Why the list could not be fetched the last time. */
  readonly failure?: unknown;
}
/** Replaces the whole list with the fetched one. */
const takeAll = <Entity>({success}: AsyncAction<void, Records<Entity> | undefined>): Answer<FetchedState<Entity>> =>
  when(success, (state, {payload}) => ({...state, list: payload ?? {}, isKnown: true, failure: undefined}));

const claims = entitySlice<Claim, FetchedState<Claim>>('claims', {
  initial: {loading: false, isKnown: false},
  busy: {loading: Object.values(claimsActions)},
  failure: {failure: [fetchOwnClaims]},
  on: [
    takeAll(fetchOwnClaims),
    when(createClaim.success, (state, {payload}) => (payload ? {list: {...state.list, [payload.id]: payload}} : state)),
    when(withdrawClaim.success, (state, {payload}) =>
      payload?.id ? {list: withoutRecord(state.list, payload.id)} : state,
    ),
  ],
});

const claimTypes = entitySlice<ClaimType, FetchedState<ClaimType>>('claimTypes', {
  initial: {loading: false, isKnown: false},
  busy: {loading: [fetchClaimTypes]},
  failure: {failure: [fetchClaimTypes]},
  on: [takeAll(fetchClaimTypes)],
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
