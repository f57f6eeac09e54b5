import {createAction} from '@reduxjs/toolkit';
import type {Action} from 'redux';
import {combineEpics} from 'redux-observable';
import {createSelector} from 'reselect';
import {filter, ignoreElements, tap} from 'rxjs';
import type {RootState} from '../../app/rootReducer';
import {track} from '../../core/analytics';
import {createAsyncAction} from '../../core/asyncAction';
import type {Records} from '../../core/entitySlice';
import i18n from '../../core/i18n';
import {named, type ValueOf} from '../../core/named';
import {requestFlow, type AppEpic} from '../../core/requestFlow';
import {showToast} from '../../core/toast';
import {sltAuthIds} from '../../profile/state/selectors';
import type {CardUsage, CardValidity, EngagementRewardStatus, EngagementRewardType} from '../../store/enums';
import {sltEngagementEntities} from './root';

/** The features that are announced. */
export const EngagementFeatureRequest = named(
  'OIL',
  'REWARD_FILTER',
  'PARTNER_VOUCHER',
  'MORE_REWARD_TYPE',
  'COIN_TRANSACTION_HISTORY',
  'MASS_ADD_COIN',
  'MY_PERFORMANCE',
);
export type EngagementFeatureRequest = ValueOf<typeof EngagementFeatureRequest>;

/** What the organisation itself gives for coins. */
export interface EngagementReward {
  id: string;
  name: string;
  description?: string | null;
  type: EngagementRewardType;
  status: keyof typeof EngagementRewardStatus;
  redemptionCost: number;
  cashRewardAmount?: number | null;
  imageUrl?: string | null;
  quantity?: number | null;
}
/** What nobody counts does not run out. */
export const isOutOfStock = ({quantity}: Pick<EngagementReward, 'quantity'>) => quantity != null && quantity <= 0;

/** A brand of gift cards. */
export interface WogiProductLine {
  id: string;
  name: string;
  description?: string | null;
  brandLogo?: string | null;
  catalogName: string;
  cardUsage: keyof typeof CardUsage;
}
/** A gift card of a brand. */
export interface WogiProduct {
  id: string;
  name: string;
  productImage?: string | null;
  coinPrice: number;
  baseValueAmount: number;
  validity: CardValidity;
  validityDays?: number | null;
  isRedemptionInStore: boolean;
  isRedemptionOnline: boolean;
  redemptionInStoreSteps?: string | null;
  redemptionOnlineSteps?: string | null;
  termsAndCondition?: string | null;
}

export const fetchAvailableRewards = createAsyncAction<void, Records<EngagementReward>>('Fetch Available Rewards');
export const fetchActiveWogiProductLine = createAsyncAction<void, Records<WogiProductLine>>(
  'Fetch Active Wogi Product Line',
);
/** The cards of one brand, by its id. */
export const fetchWogiProducts = createAsyncAction<string, readonly WogiProduct[]>('Fetch Wogi Products');
/** Somebody wants a feature that is yet to come. */
export const trackEngagement = createAction(
  'Track Engagement',
  (payload: EngagementFeatureRequest, meta?: Readonly<Record<string, unknown>>) => ({payload, meta}),
);
export const engagementRewardActions = {
  fetchAvailableRewards,
  fetchActiveWogiProductLine,
  fetchWogiProducts,
  trackEngagement,
};

interface RewardState {
  readonly loading: boolean;
  readonly listAvailable: Records<EngagementReward>;
  readonly listActiveWogiProductLine: Records<WogiProductLine>;
  /** The cards of the brand that was asked for last. */
  readonly listWogiProduct: readonly WogiProduct[];
}
const initialState: RewardState = {
  loading: false,
  listAvailable: {},
  listActiveWogiProductLine: {},
  listWogiProduct: [],
};

export const engagementReward = (state = initialState, action: Action): RewardState => {
  // one brand's page never offers another brand's cards
  if (fetchWogiProducts.request.match(action)) return {...state, loading: true, listWogiProduct: []};
  for (const {request, failure} of [fetchAvailableRewards, fetchActiveWogiProductLine, fetchWogiProducts]) {
    if (request.match(action)) return {...state, loading: true};
    if (failure.match(action)) return {...state, loading: false};
  }
  if (fetchAvailableRewards.success.match(action)) return {...state, loading: false, listAvailable: action.payload};
  if (fetchActiveWogiProductLine.success.match(action)) {
    return {...state, loading: false, listActiveWogiProductLine: action.payload};
  }
  return fetchWogiProducts.success.match(action) ? {...state, loading: false, listWogiProduct: action.payload} : state;
};

export const sltEngagementRewardState = (state: RootState) => sltEngagementEntities(state).engagementReward;
export const sltAvailableEngagementRewardList = createSelector([sltEngagementRewardState], ({listAvailable}) =>
  Object.values(listAvailable),
);
export const sltActiveWogiProductLine = createSelector([sltEngagementRewardState], ({listActiveWogiProductLine}) =>
  Object.values(listActiveWogiProductLine),
);
export const sltWogiProductList = (state: RootState) => sltEngagementRewardState(state).listWogiProduct;
/** The flag of the slice goes out with the first of several answers. */
export const sltAreWogiProductsLoading = ({loading}: RootState) => loading['Fetch Wogi Products'] ?? false;
export const sltEngagementRewardIsLoading = (state: RootState) => sltEngagementRewardState(state).loading;

export const trackEngagementFlow: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(trackEngagement.match),
    tap(({payload, meta}) => {
      showToast(i18n.t('Thank you for your feedback!'));
      track('Engagement Feature Tracking', {eventName: payload, ...meta, ...sltAuthIds(state$.value)});
    }),
    ignoreElements(),
  );

export const engagementRewardEpics = combineEpics(
  requestFlow(fetchAvailableRewards, 'newestOnly', ({engagement}) => engagement.rewards.showAvailable()),
  requestFlow(fetchActiveWogiProductLine, 'newestOnly', ({engagement}) =>
    engagement.rewards.showActiveWogiProductLine(),
  ),
  requestFlow(fetchWogiProducts, 'newestOnly', ({engagement}, id) => engagement.rewards.showWogiProducts(id)),
);
