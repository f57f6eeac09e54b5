import {createAsyncThunk} from '@reduxjs/toolkit';
import {combineEpics} from 'redux-observable';
import type {RootState} from '../../app/rootReducer';
import {createAsyncAction, getThunkErrorHandler} from '../../core/asyncAction';
import {messageOf} from '../../core/callService';
import {entitySlice, type Entities, type ListState} from '../../core/entitySlice';
import {requestFlow} from '../../core/requestFlow';
import {isCancelled} from '../../core/sessionScope';
import {showToast} from '../../core/toast';
import {toastFailures} from '../../core/toastFailures';
import type {
  AppraisalReviewCycleFinalScores,
  AppraisalReviewCycleStatus,
  AppraisalReviewCycleType,
  AppraisalReviewProgress,
} from '../../store/enums';
import {engagementAppraisalTemplateSchemaKey} from '../../store/schemas';
import {appraisals} from '../endpoints/appraisals';
import {sltEngagementEntities} from './root';

/** In a cycle the staff are reviewed: by themselves, by those above them, or both. */
export interface AppraisalReviewCycle {
  id: string;
  cycleName: string;
  description?: string | null;
  status: AppraisalReviewCycleStatus;
  startedAt: string;
  createdAt: string;
  /** Who runs it. */
  createdBy: string;
  reviewTypes: readonly AppraisalReviewCycleType[];
  /** Whether people are scored on goals of their own, too. */
  includeGoals: boolean;
  /** Which review decides. */
  finalScore: keyof typeof AppraisalReviewCycleFinalScores;
  templateId: string;
}

/** How a question is answered: with a point of the scale, or in words. */
export const AppraisalQuestionFieldType = {RADIO: 'RADIO', TEXT: 'TEXT'} as const;

export interface AppraisalQuestion {
  question: string;
  fieldType: keyof typeof AppraisalQuestionFieldType;
  mandatory?: boolean;
  placeholder?: string | null;
}
export interface AppraisalSection<Question = AppraisalQuestion> {
  sectionName: string;
  sectionContent: readonly Question[];
}
export interface ScorePoint {
  scoreNumber: number;
  scoreName: string;
}
export interface AppraisalTemplate {
  id: string;
  templateName: string;
  description?: string | null;
  form: readonly AppraisalSection[];
  scoreScale: readonly ScorePoint[];
}

/** One review that is to be written: of one person, by one reviewer. */
export interface AppraisalReviewee {
  id: string;
  reviewCycleId: string;
  userId: string;
  orgUserDetailId: string;
  reviewType: AppraisalReviewCycleType;
  reviewerOudId: string | null;
  appraisalProgress: AppraisalReviewProgress;
}
/** A chosen point of the scale is its number, as a text. */
export type AnsweredQuestion = Omit<AppraisalQuestion, 'placeholder'> & {answer?: string | null};
export interface AppraisalReviewResult {
  id: string;
  revieweeId: string;
  reviewResult: readonly AppraisalSection<AnsweredQuestion>[];
  scoreScale: readonly ScorePoint[];
}
export interface AppraisalGoalWeightage {
  id: string;
  orgUserDetailId: string;
  reviewCycleId: string;
  goalName?: string | null;
  goalDescription?: string | null;
  /** In percent of the whole score. */
  goalWeight?: number | null;
}
export interface AppraisalGoalScore {
  id: string;
  revieweeId: string;
  appraisalGoalWeightageId: string;
  score: number;
  comments?: string | null;
}
export interface AppraisalGoal {
  id: string;
}
export interface WrittenReview {
  revieweeId: string;
  appraisalForm: {
    sections: readonly AppraisalSection<AnsweredQuestion>[];
    goalScores: readonly {goalWeightageId: string; score: number; comments?: string}[];
  };
}

// Calls

export const fetchAppraisalCycles = createAsyncAction<void, Entities>('Fetch Appraisal Cycle');
export const submitAppraisalReviewResult = createAsyncAction<WrittenReview, Entities>(
  'Submit Appraisal Review Results',
);
export const engagementAppraisalActions = {fetchAppraisalCycles, submitAppraisalReviewResult};

const operation = <Argument, Result>(name: string, call: (argument: Argument) => Promise<Result>) =>
  createAsyncThunk<Result, Argument>(`appraisals/${name}`, getThunkErrorHandler(call));

export const fetchAppraisalGoals = operation('goals/list', appraisals.listGoals);
export const fetchReviewCycle = operation('reviewCycles/fetch', appraisals.show);
export const fetchGoalWeightages = operation('goalWeightages/list', appraisals.listWeightages);
export const submitReviewResult = operation('reviewees/submitReview', async (review: WrittenReview) => {
  try {
    return await appraisals.submitReview(review);
  } catch (error) {
    if (!isCancelled(error)) showToast(messageOf(error));
    throw error;
  }
});

export const engagementAppraisalEpics = combineEpics(
  requestFlow(fetchAppraisalCycles, 'newestOnly', ({engagement}) => engagement.appraisals.fetchAll()),
  requestFlow(submitAppraisalReviewResult, 'together', ({engagement}, review) =>
    engagement.appraisals.submitReview(review),
  ),
  toastFailures(submitAppraisalReviewResult),
);

// The questionnaires. All other records are entities.

interface TemplatesState extends ListState<AppraisalTemplate> {
  readonly loading: boolean;
}
export const engagementAppraisal = entitySlice<AppraisalTemplate, TemplatesState>(
  engagementAppraisalTemplateSchemaKey,
  {
    initial: {loading: false},
    replace: [fetchAppraisalCycles.success],
    busy: {loading: Object.values(engagementAppraisalActions)},
  },
);

export const sltEngagementAppraisalState = (state: RootState) => sltEngagementEntities(state).engagementAppraisal;
export const sltEngagementAppraisalTemplates = (state: RootState) => sltEngagementAppraisalState(state).list;
export const sltEngagementAppraisalTemplatesById = (
  state: RootState,
  {id}: {id: string},
): AppraisalTemplate | undefined => sltEngagementAppraisalTemplates(state)[id];
export const sltEngagementAppraisalIsLoading = (state: RootState) => sltEngagementAppraisalState(state).loading;
