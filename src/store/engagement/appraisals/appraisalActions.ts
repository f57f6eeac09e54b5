import {createThunkFamily} from '@/core/asyncAction';
import type {Entities} from '@/core/entitySlice';
import type {WrittenReview} from '../actions';

export const fetchAppraisalGoalsFamily = createThunkFamily<string, Entities>('appraisals/goals/list');
/** Fetches a review cycle by its id. */
export const fetchReviewCycleFamily = createThunkFamily<string, Entities>('appraisals/reviewCycles/fetch');
/** Lists the goal weightages of a person by the id of their `OrgUserDetail`. */
export const fetchGoalWeightagesFamily = createThunkFamily<string, Entities>('appraisals/goalWeightages/list');
export const submitReviewResultFamily = createThunkFamily<WrittenReview, Entities>('appraisals/reviewees/submitReview');
