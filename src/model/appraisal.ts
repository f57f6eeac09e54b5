import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';

export const AppraisalReviewProgress = named('AWAITING_REVIEW', 'DRAFT', 'SUBMITTED', 'NO_SUBMISSION', 'PUBLISHED');
export type AppraisalReviewProgress = ValueOf<typeof AppraisalReviewProgress>;
export const AppraisalReviewCycleStatus = named('DRAFT', 'PUBLISHED', 'RUNNING', 'ENDED');
export type AppraisalReviewCycleStatus = ValueOf<typeof AppraisalReviewCycleStatus>;
/** Who reviews: the employees themselves, or the reviewer above them. */
export const AppraisalReviewCycleTypes = named('SELF', 'DOWNWARD');
export type AppraisalReviewCycleType = ValueOf<typeof AppraisalReviewCycleTypes>;
export const AppraisalReviewCycleFinalScores = {...AppraisalReviewCycleTypes, ...named('AVERAGE')};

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

export const engagementAppraisalReviewCycleSchemaKey = 'AppraisalReviewCycle';
export const engagementAppraisalReviewCycleRevieweeSchemaKey = 'AppraisalReviewCycleReviewees';
export const engagementAppraisalReviewResultSchemaKey = 'AppraisalReviewResult';
export const engagementAppraisalTemplateSchemaKey = 'AppraisalTemplate';
export const engagementAppraisalReviewCycleCollaboratorsSchemaKey = 'AppraisalReviewCycleCollaborators';
export const engagementAppraisalReviewCycleCollaboratorSchemaKey = 'AppraisalReviewCycleCollaborator';
export const engagementAppraisalGoalSchemaKey = 'AppraisalGoal';
export const engagementAppraisalGoalWeightageSchemaKey = 'AppraisalGoalWeightage';
export const engagementAppraisalGoalScoreSchemaKey = 'AppraisalGoalScore';
export const engagementAppraisalTemplateSchema = entity(engagementAppraisalTemplateSchemaKey);
export const engagementAppraisalReviewResultSchema = entity(engagementAppraisalReviewResultSchemaKey);
export const engagementAppraisalGoalWeightageSchema = entity(engagementAppraisalGoalWeightageSchemaKey);
export const engagementAppraisalGoalScoreSchema = entity(engagementAppraisalGoalScoreSchemaKey);
export const engagementAppraisalReviewCycleRevieweeSchema = entity(engagementAppraisalReviewCycleRevieweeSchemaKey, {
  AppraisalReviewResult: engagementAppraisalReviewResultSchema,
  AppraisalGoalWeightage: [engagementAppraisalGoalWeightageSchema],
  AppraisalGoalScore: [engagementAppraisalGoalScoreSchema],
});
export const engagementAppraisalReviewCycleSchema = entity(engagementAppraisalReviewCycleSchemaKey, {
  AppraisalTemplate: engagementAppraisalTemplateSchema,
  AppraisalReviewCycleReviewees: [engagementAppraisalReviewCycleRevieweeSchema],
});
export const engagementAppraisalGoalSchema = entity(engagementAppraisalGoalSchemaKey);
