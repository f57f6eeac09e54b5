import type {Action} from 'redux';
import {entitySlice, receivedRecords, type ReceivedAction} from '@/core/entitySlice';
import {firstValue} from '@/core/values';
import {
  engagementCoinHistoriesSchemaKey,
  engagementCoinsSchemaKey,
  type EngagementCoinHistory,
  type EngagementCoins,
} from '@/model/coin';
import {fetchOwnEngagementCoin} from '../actions';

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
