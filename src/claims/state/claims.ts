import {createCachedSelector} from 're-reselect';
import {combineReducers} from 'redux';
import {createSelector} from 'reselect';
import type {RootState} from '../../app/rootReducer';
import {entitySlice, withoutRecord, type ListState, type ReceivedAction, type Records} from '../../core/entitySlice';
import {pSltId} from '../../core/propSelectors';
import {by} from '../../core/values';
import {
  ClaimTypeStatuses,
  type ClaimApproverType,
  type ClaimStatus,
  type ClaimTypeStatus,
  type TaxCategory,
} from '../../store/enums';
import {
  claimsActions,
  createClaim,
  fetchClaimTypes,
  fetchOwnClaimApprovers,
  fetchOwnClaims,
  withdrawClaim,
} from './actions';

/** What the form of a new claim sends. */
export interface NewClaim {
  /** The links of the receipts' photos. */
  imageLinks: readonly string[];
  merchant: string;
  /** YYYY-MM-DD */
  transactionDate: string;
  /** In the main unit of the organisation's currency. */
  amount: number;
  claimTypeId: string;
  /** Where the money was spent. */
  sectionId: string;
  remarks?: string;
  taxCategory?: TaxCategory;
}
export interface Claim extends Omit<NewClaim, 'taxCategory'> {
  id: string;
  userId: string;
  ClaimTaxCategory?: {category: TaxCategory; rateInPercent: number} | null;
  status: ClaimStatus;
  createdAt: string;
  firstApproverId?: string | null;
  secondApproverId?: string | null;
  firstApprovedAt?: string | null;
  secondApprovedAt?: string | null;
  rejectedBy?: string | null;
  rejectedAt?: string | null;
  rejectionStage?: 1 | 2 | null;
  rejectionReason?: string | null;
  /** The pay run that brings the money; its month is 1 to 12. */
  payrunMonth?: number | null;
  payrunYear?: number | null;
  payrunPublishedAt?: string | null;
}
export interface ClaimType {
  id: string;
  name: string;
  description?: string | null;
  status: ClaimTypeStatus;
  createdAt: string;
}
/** Who approves the user's claims. */
export interface ClaimApprover {
  firstApproverType?: ClaimApproverType;
  firstApproverId?: string | null;
  /** Null when one approval is enough. */
  secondApproverType?: ClaimApproverType | null;
  secondApproverId?: string | null;
}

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

export const sltClaimsModuleState = ({claimsModule}: RootState) => claimsModule;
export const sltClaimsModuleEntities = (state: RootState) => sltClaimsModuleState(state).entities;
export const sltClaimsState = (state: RootState) => sltClaimsModuleEntities(state).claims;
export const sltClaims = (state: RootState) => sltClaimsState(state).list;
export const sltIsFetchingClaims = (state: RootState) => sltClaimsState(state).loading;
export const sltClaimTypesState = (state: RootState) => sltClaimsModuleEntities(state).claimTypes;
export const sltClaimTypes = (state: RootState) => sltClaimTypesState(state).list;
export const sltClaimApproversState = (state: RootState) => sltClaimsModuleEntities(state).claimApprovers;
export const sltOwnClaimApprovers = (state: RootState) => sltClaimApproversState(state).own;

const newestFirst = <Entity extends {createdAt: string}>(records: Records<Entity>): readonly Entity[] =>
  Object.values(records).sort((a, b) => by<Entity>(({createdAt}) => createdAt)(b, a));
export const sltClaimsList = createSelector([sltClaims], newestFirst<Claim>);
export const sltClaimTypesListArr = createSelector([sltClaimTypes], newestFirst<ClaimType>);

export const lexicographicalSorter = (a: string, b: string) => a.localeCompare(b);
export const sltActiveClaimTypesListArr = createSelector([sltClaimTypes], types =>
  Object.values(types)
    .filter(({status}) => status === ClaimTypeStatuses.ACTIVE)
    .sort((a, b) => lexicographicalSorter(a.name.toUpperCase(), b.name.toUpperCase())),
);

const none = {};
export const sltClaimById = createCachedSelector(
  [sltClaims, pSltId],
  (records, id): Partial<Claim> => records[id] ?? none,
)(pSltId);
export const sltClaimTypeById = createCachedSelector(
  [sltClaimTypes, pSltId],
  (records, id): Partial<ClaimType> => records[id] ?? none,
)(pSltId);
