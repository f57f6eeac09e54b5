import {combineReducers} from 'redux';
import {combineEpics} from 'redux-observable';
import {engagementAppraisal, engagementAppraisalEpics} from './appraisals';
import {engagementChallenge, engagementChallengeEpics} from './challenges';
import {engagementCoin, engagementCoinEpics, engagementCoinHistory} from './coins';
import {engagementKnownLists} from './knownLists';
import {rewardRedemptionApplicationEpics, rewardRedemptionHistoryEpics} from './redemptionEpics';
import {engagementRewardRedemptionApplication, engagementRewardRedemptionHistory} from './redemptions';
import {engagementReward, engagementRewardEpics, trackEngagementFlow} from './rewards';
import {engagementUserFeedback, userFeedbackEpics} from './userFeedback';

export const engagementReducer = combineReducers({
  entities: combineReducers({
    engagementAppraisal,
    engagementCoin,
    engagementCoinHistory,
    engagementReward,
    engagementRewardRedemptionApplication,
    engagementRewardRedemptionHistory,
    engagementChallenge,
    engagementKnownLists,
    engagementUserFeedback,
  }),
});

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
