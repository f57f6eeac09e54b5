import {combineReducers} from 'redux';
import {combineEpics} from 'redux-observable';
import {engagementChallenge, engagementChallengeEpics} from './challenges';
import {engagementCoin, engagementCoinEpics, engagementCoinHistory} from './coins';
import {
  engagementRewardRedemptionApplication,
  engagementRewardRedemptionHistory,
  rewardRedemptionApplicationEpics,
  rewardRedemptionHistoryEpics,
} from './redemptions';
import {engagementReward, engagementRewardEpics} from './rewards';
import {engagementUserFeedback, userFeedbackEpics} from './userFeedback';

export const engagementReducer = combineReducers({
  entities: combineReducers({
    engagementCoin,
    engagementCoinHistory,
    engagementReward,
    engagementRewardRedemptionApplication,
    engagementRewardRedemptionHistory,
    engagementChallenge,
    engagementUserFeedback,
  }),
});

export const engagementEpics = combineEpics(
  engagementChallengeEpics,
  engagementCoinEpics,
  engagementRewardEpics,
  rewardRedemptionApplicationEpics,
  rewardRedemptionHistoryEpics,
  userFeedbackEpics,
);
