import {createSelector} from 'reselect';
import type {EngagementReward} from '@/model/reward';
import type {RootState} from '@/store/rootReducer';
import {sltEngagementEntities} from '../selectors';

/** Whether a reward has run out. One without a quantity never does. */
export const isOutOfStock = ({quantity}: Pick<EngagementReward, 'quantity'>) => quantity != null && quantity <= 0;

const sltEngagementRewardState = (state: RootState) => sltEngagementEntities(state).engagementReward;
export const sltAvailableEngagementRewardList = createSelector([sltEngagementRewardState], ({listAvailable}) =>
  Object.values(listAvailable),
);
export const sltActiveWogiProductLine = createSelector([sltEngagementRewardState], ({listActiveWogiProductLine}) =>
  Object.values(listActiveWogiProductLine),
);
export const sltWogiProductList = (state: RootState) => sltEngagementRewardState(state).listWogiProduct;
/** Whether gift cards are loading. Three requests share the slice's own flag, which the first answer sets to false. */
export const sltAreWogiProductsLoading = ({loading}: RootState) => loading['Fetch Wogi Products'] ?? false;
export const sltEngagementRewardIsLoading = (state: RootState) => sltEngagementRewardState(state).loading;
