import type {IsoTime} from '@/core/dates';
import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';

/** How far one review has come. Once it is published, the person whom it is about can read it. */
export const AppraisalReviewProgress = named('AWAITING_REVIEW', 'DRAFT', 'SUBMITTED', 'NO_SUBMISSION', 'PUBLISHED');
export type AppraisalReviewProgress = ValueOf<typeof AppraisalReviewProgress>;
export const AppraisalReviewCycleStatus = named('DRAFT', 'PUBLISHED', 'RUNNING', 'ENDED');
export type AppraisalReviewCycleStatus = ValueOf<typeof AppraisalReviewCycleStatus>;
/** Who writes the review: the employee about themself, or the reviewer above them. */
export const AppraisalReviewCycleTypes = named('SELF', 'DOWNWARD');
type AppraisalReviewCycleType = ValueOf<typeof AppraisalReviewCycleTypes>;
export const AppraisalReviewCycleFinalScores = {...AppraisalReviewCycleTypes, ...named('AVERAGE')};

/** A round of reviews: the staff review themselves, or are reviewed by those above them, or both. */
export interface AppraisalReviewCycle {
  id: string;
  cycleName: string;
  description?: string | null;
  status: AppraisalReviewCycleStatus;
  startedAt: IsoTime;
  createdAt: IsoTime;
  /** The id of the user who runs the cycle. */
  createdBy: string;
  reviewTypes: readonly AppraisalReviewCycleType[];
  /** People also get a score for each of their personal goals. */
  includeGoals: boolean;
  /** Whose review gives the final score. */
  finalScore: keyof typeof AppraisalReviewCycleFinalScores;
  /** The form that its reviewers fill in. */
  templateId: string;
}

/** A RADIO question is answered with one point of the score scale, a TEXT question in words. */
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
/** One answer that a score scale offers, such as 4, "Very good". */
export interface ScorePoint {
  scoreNumber: number;
  scoreName: string;
}
/** The form of a review: its questions, in sections, and the scale for the scores. */
export interface AppraisalTemplate {
  id: string;
  templateName: string;
  description?: string | null;
  form: readonly AppraisalSection[];
  scoreScale: readonly ScorePoint[];
}

/** One review of a cycle: about one person, by one reviewer. A person who is reviewed twice has two of these. */
export interface AppraisalReviewee {
  id: string;
  reviewCycleId: string;
  /** The person whom the review is about, and their employment. */
  userId: string;
  orgUserDetailId: string;
  reviewType: AppraisalReviewCycleType;
  /** The reviewer's employment ("Oud" is an `OrgUserDetail`); null while nobody is assigned. */
  reviewerOudId: string | null;
  appraisalProgress: AppraisalReviewProgress;
}
/** The answer to a RADIO question is the `scoreNumber` as text. */
export type AnsweredQuestion = Omit<AppraisalQuestion, 'placeholder'> & {answer?: string | null};
/** The answers of one review. */
export interface AppraisalReviewResult {
  id: string;
  /** The `AppraisalReviewee` that it answers. */
  revieweeId: string;
  reviewResult: readonly AppraisalSection<AnsweredQuestion>[];
  scoreScale: readonly ScorePoint[];
}
/** A personal goal of one person in one cycle. */
export interface AppraisalGoalWeightage {
  id: string;
  orgUserDetailId: string;
  reviewCycleId: string;
  goalName?: string | null;
  goalDescription?: string | null;
  /** The goal's share of the whole score, in percent. */
  goalWeight?: number | null;
}
/** The score that a reviewer gave for one goal. */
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
