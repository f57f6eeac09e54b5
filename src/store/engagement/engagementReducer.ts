import {combineReducers} from 'redux';
import {engagementAppraisal} from './appraisals/appraisalTemplates';
import {engagementChallenge} from './challenges/challenges';
import {engagementKnownLists} from './knownLists';
import {engagementCoin, engagementCoinHistory} from './rewards/coins';
import {engagementRewardRedemptionApplication, engagementRewardRedemptionHistory} from './rewards/redemptions';
import {engagementReward} from './rewards/rewards';
import {engagementUserFeedback} from './userFeedback';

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
