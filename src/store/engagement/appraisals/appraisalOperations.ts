import {messageOf} from '@/core/apiError';
import {thunkOf} from '@/store/thunkOf';
import * as actions from './appraisalActions';
import {appraisalsApi} from './appraisalsApi';

/** @public Loads the goals without their weightages. */
export const fetchAppraisalGoals = thunkOf(actions.fetchAppraisalGoalsFamily, appraisalsApi.listGoals);
export const fetchReviewCycle = thunkOf(actions.fetchReviewCycleFamily, appraisalsApi.show);
export const fetchGoalWeightages = thunkOf(actions.fetchGoalWeightagesFamily, appraisalsApi.listWeightages);
export const submitReviewResult = thunkOf(actions.submitReviewResultFamily, appraisalsApi.submitReview, messageOf);
