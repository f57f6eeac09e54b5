import {combineEpics} from 'redux-observable';
import {filter, ignoreElements, map, tap} from 'rxjs';
import {track} from '@/core/analytics';
import {api} from '@/core/api';
import i18n from '@/core/i18n';
import {isCancelled} from '@/core/sessionScope';
import {showToast} from '@/core/toast';
import {sltAuthIds} from '@/store/profile/selectors';
import {requestFlow, type AppEpic} from '@/store/requestFlow';
import {toastFailures} from '@/store/toastFailures';
import {
  createEngagementUserFeedback,
  fetchActiveWogiProductLine,
  fetchAppraisalCycles,
  fetchAvailableChallenges,
  fetchAvailableRewards,
  fetchOwnEngagementCoin,
  fetchWogiProducts,
  submitAppraisalReviewResult,
  trackEngagement,
  updateChallengeParticipantIsSeen,
  uploadManualChallengeProof,
} from './actions';
import {rewardRedemptionApplicationEpics, rewardRedemptionHistoryEpics} from './rewards/redemptionEpics';

const engagementAppraisalEpics = combineEpics(
  requestFlow(fetchAppraisalCycles, 'newestOnly', ({engagement}) => engagement.appraisals.fetchAll()),
  requestFlow(submitAppraisalReviewResult, 'together', ({engagement}, review) =>
    engagement.appraisals.submitReview(review),
  ),
  toastFailures(submitAppraisalReviewResult),
);

/** Loads the challenges again after an upload has failed: perhaps only the answer was lost. */
const reloadFlow: AppEpic = action$ =>
  action$.pipe(
    filter(uploadManualChallengeProof.failure.match),
    filter(({payload}) => !isCancelled(payload)),
    map(() => fetchAvailableChallenges.request()),
  );

const engagementChallengeEpics = combineEpics(
  requestFlow(fetchAvailableChallenges, 'newestOnly', ({engagement}) => engagement.challenges.showAvailable()),
  requestFlow(updateChallengeParticipantIsSeen, 'together', ({engagement}, {challengeId, participantId}) =>
    engagement.challenges.updateChallengeParticipantIsSeen(challengeId, participantId),
  ),
  requestFlow(uploadManualChallengeProof, 'together', async ({engagement}, proof) => {
    const participant = await engagement.challenges.uploadManualChallengeProof(proof);
    showToast(i18n.t('Proof uploaded successfully!'));
    return participant;
  }),
  toastFailures(uploadManualChallengeProof),
  reloadFlow,
);

const engagementCoinEpics = combineEpics(
  requestFlow(fetchOwnEngagementCoin, 'newestOnly', ({engagement}) => engagement.coins.showOwn()),
);

const engagementRewardEpics = combineEpics(
  requestFlow(fetchAvailableRewards, 'newestOnly', ({engagement}) => engagement.rewards.showAvailable()),
  requestFlow(fetchActiveWogiProductLine, 'newestOnly', ({engagement}) =>
    engagement.rewards.showActiveWogiProductLine(),
  ),
  requestFlow(fetchWogiProducts, 'newestOnly', ({engagement}, id) => engagement.rewards.showWogiProducts(id)),
);

const trackEngagementFlow: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(trackEngagement.match),
    tap(({payload, meta}) => {
      showToast(i18n.t('Thank you for your feedback!'));
      track('Engagement Feature Tracking', {eventName: payload, ...meta, ...sltAuthIds(state$.value)});
    }),
    ignoreElements(),
  );

const createUserFeedbackFlow = requestFlow(createEngagementUserFeedback, 'inOrder', async (_endpoints, feedback) => {
  await api.post('/engagement/user-feedback', feedback);
  showToast(i18n.t('Your feedback was submitted.'));
});

const toldFailures: AppEpic = action$ =>
  action$.pipe(
    filter(createEngagementUserFeedback.failure.match),
    tap(({payload}) => {
      if (!isCancelled(payload)) {
        showToast(i18n.t('An error had occrued. Your feedback was not submitted. Please try again.'));
      }
    }),
    ignoreElements(),
  );

const userFeedbackEpics = combineEpics(createUserFeedbackFlow, toldFailures);

export const engagementEpics = combineEpics(
  engagementAppraisalEpics,
  engagementChallengeEpics,
  engagementCoinEpics,
  engagementRewardEpics,
  trackEngagementFlow,
  rewardRedemptionApplicationEpics,
  rewardRedemptionHistoryEpics,
  userFeedbackEpics,
);
