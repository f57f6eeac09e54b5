import {entitySlice, firstReceived, mergeFields, when} from '@/core/entitySlice';
import {
  engagementAppraisalGoalSchemaKey,
  engagementAppraisalGoalScoreSchemaKey,
  engagementAppraisalGoalWeightageSchemaKey,
  engagementAppraisalReviewCycleRevieweeSchemaKey,
  engagementAppraisalReviewCycleSchemaKey,
  engagementAppraisalReviewResultSchemaKey,
  type AppraisalGoal,
  type AppraisalGoalScore,
  type AppraisalGoalWeightage,
  type AppraisalReviewCycle,
  type AppraisalReviewee,
  type AppraisalReviewResult,
} from '@/model/appraisal';
import {fetchAppraisalCycles, submitAppraisalReviewResult} from '../actions';
import {
  fetchAppraisalGoalsFamily,
  fetchGoalWeightagesFamily,
  fetchReviewCycleFamily,
  submitReviewResultFamily,
} from './appraisalActions';

const cycles = fetchAppraisalCycles.success;
const oneCycle = fetchReviewCycleFamily.fulfilled;
const submissions = [submitReviewResultFamily.fulfilled, submitAppraisalReviewResult.success];

export const appraisalReviewCycles = entitySlice<AppraisalReviewCycle>(engagementAppraisalReviewCycleSchemaKey, {
  replace: [cycles],
  on: [
    when(oneCycle, (state, {payload}) => {
      const cycle = firstReceived<AppraisalReviewCycle>(payload, engagementAppraisalReviewCycleSchemaKey);
      // the list tells which cycles are the user's
      return cycle && state.list[cycle.id] ? mergeFields(state, cycle) : state;
    }),
  ],
});
export const appraisalReviewCycleReviewees = entitySlice<AppraisalReviewee>(
  engagementAppraisalReviewCycleRevieweeSchemaKey,
  {
    merge: [cycles, oneCycle],
    on: [
      when(submissions, (state, {payload}) =>
        mergeFields(state, firstReceived<AppraisalReviewee>(payload, engagementAppraisalReviewCycleRevieweeSchemaKey)),
      ),
    ],
  },
);
export const appraisalReviewResults = entitySlice<AppraisalReviewResult>(engagementAppraisalReviewResultSchemaKey, {
  replace: [cycles],
  merge: [oneCycle, ...submissions],
});
export const appraisalGoalWeightages = entitySlice<AppraisalGoalWeightage>(engagementAppraisalGoalWeightageSchemaKey, {
  merge: [cycles, oneCycle, fetchGoalWeightagesFamily.fulfilled],
});
export const appraisalGoalScores = entitySlice<AppraisalGoalScore>(engagementAppraisalGoalScoreSchemaKey, {
  merge: [cycles, oneCycle, ...submissions],
});
export const appraisalGoals = entitySlice<AppraisalGoal>(engagementAppraisalGoalSchemaKey, {
  replace: [fetchAppraisalGoalsFamily.fulfilled],
});
