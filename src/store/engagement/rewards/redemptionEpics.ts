import {isAnyOf} from '@reduxjs/toolkit';
import {combineEpics} from 'redux-observable';
import {concatMap, exhaustMap, filter, ignoreElements, of, tap} from 'rxjs';
import {getErrorMsg} from '@/core/apiError';
import type {AsyncAction} from '@/core/asyncAction';
import {pickReceived} from '@/core/entitySlice';
import i18n from '@/core/i18n';
import {makeOnce} from '@/core/makeOnce';
import {isCancelled} from '@/core/sessionScope';
import {showToast} from '@/core/toast';
import {
  engagementRewardRedemptionApplicationsSchemaKey as applicationsKey,
  type RedemptionApplication,
} from '@/model/redemption';
import {requestFlow, type AppEpic} from '@/store/requestFlow';
import {isToldAlready, toastFailures} from '@/store/toastFailures';
import {
  cancelRewardRedemptionRequest,
  createRewardRedemptionRequest,
  fetchOwnEngagementCoin,
  fetchOwnRewardRedemptionApplications,
  fetchOwnWogiVirtualCards,
  fetchRewardRedemptionHistoryByApplicationId,
  markWogiVirtualCardLinkAsOpened,
  rfrRedemptionRequest,
  updateCreatorHasSeenApplications,
} from '../actions';
import {sltIsKnown} from '../selectors';
import {sltOwnRewardRedemptionApplications, sltOwnWogiVirtualCards} from './redemptionSelectors';
import {sltAvailableEngagementRewardList, sltWogiProductList} from './rewardSelectors';

const cancelCall = requestFlow(cancelRewardRedemptionRequest, 'together', ({engagement}, id) =>
  engagement.rewardRedemptionApplications.cancelRedemptionRequest(id),
);
const cancelRewardRedemptionRequestFlow: AppEpic = (action$, state$, endpoints) =>
  action$.pipe(
    filter(cancelRewardRedemptionRequest.request.match),
    concatMap(request =>
      cancelCall(of(request), state$, endpoints).pipe(
        concatMap(outcome =>
          cancelRewardRedemptionRequest.success.match(outcome)
            ? of(fetchRewardRedemptionHistoryByApplicationId.request(request.payload), outcome)
            : of(outcome),
        ),
      ),
    ),
  );

/** Ignores further orders of a family until the first is answered, so that a double tap buys nothing twice. */
const oneByOne =
  <Order, Bought>(family: AsyncAction<Order, Bought>, call: AppEpic): AppEpic =>
  (action$, state$, endpoints) =>
    action$.pipe(
      filter(family.request.match),
      exhaustMap(request => call(of(request), state$, endpoints)),
    );
const createRewardRedemptionRequestFlow = oneByOne(
  createRewardRedemptionRequest,
  requestFlow(createRewardRedemptionRequest, 'together', async ({engagement}, {rewardId, onSuccess}, state) => {
    const {createRedemptionRequest, showOwnRedemption} = engagement.rewardRedemptionApplications;
    const reward = sltAvailableEngagementRewardList(state).find(({id}) => id === rewardId);
    const application = await makeOnce(`reward ${rewardId}`, {
      fields: rewardId,
      make: () => createRedemptionRequest(rewardId),
      find: async () => {
        if (!sltIsKnown(state, fetchOwnRewardRedemptionApplications)) return undefined;
        return pickReceived<RedemptionApplication>(
          await showOwnRedemption(),
          applicationsKey,
          ({id, rewardName}) => rewardName === reward?.name && !(id in sltOwnRewardRedemptionApplications(state)),
        );
      },
    });
    onSuccess();
    return application;
  }),
);
const rfrRewardRedemptionFlow = oneByOne(
  rfrRedemptionRequest,
  requestFlow(rfrRedemptionRequest, 'together', async ({engagement}, {data, onSuccess}, state) => {
    const {redeemWogiProduct, fetchOwnWogiVirtualCards: fetchCards} = engagement.rewardRedemptionApplications;
    const product = sltWogiProductList(state).find(({id}) => id === data.productId);
    const known = sltOwnWogiVirtualCards(state);
    await makeOnce(`gift card ${data.productId}`, {
      fields: data,
      make: async () => {
        await redeemWogiProduct(data);
        return true;
      },
      find: async () =>
        sltIsKnown(state, fetchOwnWogiVirtualCards) &&
        Object.values(await fetchCards()).some(
          card => card.productDetail.name === product?.name && !known.some(({id}) => id === card.id),
        ),
    });
    onSuccess();
  }),
);

/** Shows why an order has failed. The refusal of a gift card is left out, since a modal shows it. */
const failedOrderFlow: AppEpic = action$ =>
  action$.pipe(
    filter(action => createRewardRedemptionRequest.failure.match(action) || rfrRedemptionRequest.failure.match(action)),
    tap(({type, payload}) => {
      const refusal = getErrorMsg(payload);
      if (isToldAlready(payload) || (refusal && type === rfrRedemptionRequest.failure.type)) return;
      // the order may have arrived, and users who just try again would pay twice
      const unanswered = i18n.t('There was no answer. Please check My Rewards before you try again.');
      showToast(refusal ?? unanswered, 6000);
    }),
    ignoreElements(),
  );

const isAnswered = isAnyOf(
  ...[createRewardRedemptionRequest, rfrRedemptionRequest, cancelRewardRedemptionRequest].flatMap(
    ({success, failure}) => [success, failure],
  ),
);
/**
 * Loads the coins and the purchases again after each answer, also a lost one: then only the service knows the outcome.
 */
const reloadFlow: AppEpic = action$ =>
  action$.pipe(
    filter(isAnswered),
    concatMap(({payload}) =>
      isCancelled(payload)
        ? []
        : [
            fetchOwnEngagementCoin.request(),
            fetchOwnRewardRedemptionApplications.request(),
            fetchOwnWogiVirtualCards.request(),
          ],
    ),
  );

export const rewardRedemptionApplicationEpics = combineEpics(
  requestFlow(fetchOwnRewardRedemptionApplications, 'newestOnly', ({engagement}) =>
    engagement.rewardRedemptionApplications.showOwnRedemption(),
  ),
  requestFlow(updateCreatorHasSeenApplications, 'together', ({engagement}, ids) =>
    engagement.rewardRedemptionApplications.updateCreatorHasSeen(ids),
  ),
  createRewardRedemptionRequestFlow,
  cancelRewardRedemptionRequestFlow,
  rfrRewardRedemptionFlow,
  failedOrderFlow,
  reloadFlow,
  requestFlow(fetchOwnWogiVirtualCards, 'newestOnly', ({engagement}) =>
    engagement.rewardRedemptionApplications.fetchOwnWogiVirtualCards(),
  ),
  requestFlow(markWogiVirtualCardLinkAsOpened, 'together', ({engagement}, id) =>
    engagement.rewardRedemptionApplications.markWogiVirtualCardLinkAsOpened(id),
  ),
  toastFailures(cancelRewardRedemptionRequest),
);
export const rewardRedemptionHistoryEpics = combineEpics(
  requestFlow(fetchRewardRedemptionHistoryByApplicationId, 'newestOnly', ({engagement}, id) =>
    engagement.rewardRedemptionHistories.showRedemptionHistories(id),
  ),
);
