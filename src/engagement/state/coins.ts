import type {Action} from 'redux';
import {combineEpics} from 'redux-observable';
import {createSelector} from 'reselect';
import type {RootState} from '../../app/rootReducer';
import {createAsyncAction} from '../../core/asyncAction';
import {entitySlice, receivedRecords, type Entities, type ReceivedAction} from '../../core/entitySlice';
import {requestFlow} from '../../core/requestFlow';
import {by, firstValue, groupBy} from '../../core/values';
import type {EngagementCoinHistoryType} from '../../store/enums';
import {engagementCoinHistoriesSchemaKey, engagementCoinsSchemaKey} from '../../store/schemas';
import {makeOrgMomenttz} from '../../store/selectors/orgTime';
import {sltEngagementEntities} from './root';

export interface EngagementCoins {
  id: string;
  userId: string;
  availBalance: number;
}
export interface EngagementCoinHistory {
  id: string;
  type: EngagementCoinHistoryType;
  /** Below zero for coins that were taken. */
  coinEffected: number;
  details?: string | null;
  remark?: string | null;
  changedBy?: string | null;
  createdAt: string;
  updatedAt?: string;
}

export const fetchOwnEngagementCoin = createAsyncAction<void, Entities>('Fetch Own Engagement Coin');
export const engagementCoinActions = {fetchOwnEngagementCoin};

interface CoinState {
  readonly loading: boolean;
  readonly own: EngagementCoins | null;
}
export const engagementCoin = (state: CoinState = {loading: false, own: null}, action: Action): CoinState => {
  if (fetchOwnEngagementCoin.request.match(action)) return {...state, loading: true};
  if (fetchOwnEngagementCoin.failure.match(action)) return {...state, loading: false};
  if (!fetchOwnEngagementCoin.success.match(action)) return state;
  const received = receivedRecords<EngagementCoins>(action as ReceivedAction, engagementCoinsSchemaKey);
  return {loading: false, own: firstValue(received) ?? null};
};
export const engagementCoinHistory = entitySlice<EngagementCoinHistory>(engagementCoinHistoriesSchemaKey, {
  replace: [fetchOwnEngagementCoin.success],
});

export const sltEngagementCoinState = (state: RootState) => sltEngagementEntities(state).engagementCoin;
export const sltOwnEngagementCoin = (state: RootState) => sltEngagementCoinState(state).own;
export const sltOwCoinBalance = (state: RootState) => sltOwnEngagementCoin(state)?.availBalance;
export const sltOwnCoinUserId = (state: RootState) => sltOwnEngagementCoin(state)?.userId;
export const sltEngagementCoinIsLoading = (state: RootState) => sltEngagementCoinState(state).loading;
export const sltEngagementCoinHistoryState = (state: RootState) => sltEngagementEntities(state).engagementCoinHistory;
export const sltEngagementCoinHistoryList = (state: RootState) => sltEngagementCoinHistoryState(state).list;
/** By the day in the organisation's zone, as a list shows it. */
export const sltEngagementCoinHistoryListGroupedByDate = createSelector(
  [sltEngagementCoinHistoryList, makeOrgMomenttz],
  (list, momenttz) => groupBy(Object.values(list), ({createdAt}) => momenttz(createdAt).format('D MMM YYYY')),
);
export const sltEngagementCoinHistoryListGroupedByDateForSectionList = createSelector(
  [sltEngagementCoinHistoryListGroupedByDate],
  days =>
    Object.entries(days).map(([title, transactions]) => ({
      title,
      data: [...transactions].sort(by(({createdAt}) => createdAt)).reverse(),
    })),
);

export const engagementCoinEpics = combineEpics(
  requestFlow(fetchOwnEngagementCoin, 'newestOnly', ({engagement}) => engagement.coins.showOwn()),
);
