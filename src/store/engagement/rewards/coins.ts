import type {Action} from 'redux';
import {entitySlice, firstReceived} from '@/core/entitySlice';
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
  return {loading: false, own: firstReceived<EngagementCoins>(action.payload, engagementCoinsSchemaKey) ?? null};
};
export const engagementCoinHistory = entitySlice<EngagementCoinHistory>(engagementCoinHistoriesSchemaKey, {
  replace: [fetchOwnEngagementCoin.success],
});
