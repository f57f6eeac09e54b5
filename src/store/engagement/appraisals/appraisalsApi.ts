import {api} from '@/core/api';
import type {Entities} from '@/core/entitySlice';
import {normalise, type Schema} from '@/core/normalise';
import {
  engagementAppraisalGoalSchema,
  engagementAppraisalGoalWeightageSchema,
  engagementAppraisalReviewCycleRevieweeSchema,
  engagementAppraisalReviewCycleSchema,
  engagementAppraisalTemplateSchemaKey,
  type AppraisalTemplate,
} from '@/model/appraisal';
import type {WrittenReview} from '../actions';

const records = async (path: string, schema: Schema) => normalise((await api.get(path)).data, schema);

/** The service may send the parts of a questionnaire as JSON texts. */
const parseIfString = <Part>(part: Part | string): Part => (typeof part === 'string' ? JSON.parse(part) : part);
const withTemplatesRead = (entities: Entities): Entities => {
  const templates = (entities[engagementAppraisalTemplateSchemaKey] ?? {}) as Record<string, AppraisalTemplate>;
  const read = Object.entries(templates).map(([id, {form, scoreScale, ...template}]) => [
    id,
    {...template, form: form.map(parseIfString), scoreScale: scoreScale.map(parseIfString)},
  ]);
  return {...entities, [engagementAppraisalTemplateSchemaKey]: Object.fromEntries(read)};
};

export const appraisalsApi = {
  fetchAll: async () =>
    withTemplatesRead(await records('/appraisals/assigned-review-cycles', [engagementAppraisalReviewCycleSchema])),
  show: (cycleId: string) => records(`/appraisals/review-cycles/${cycleId}`, engagementAppraisalReviewCycleSchema),
  listWeightages: (orgUserDetailId: string) =>
    records(`/appraisals/goals/${orgUserDetailId}/weightages`, [engagementAppraisalGoalWeightageSchema]),
  listGoals: (id: string) => records(`/appraisals/goals/${id}`, [engagementAppraisalGoalSchema]),
  /** Returns the updated reviewee with its results and scores. */
  submitReview: async ({revieweeId, appraisalForm}: WrittenReview): Promise<Entities> => {
    const {data} = await api.post(`/review-cycle-reviewees/${revieweeId}/submit-review`, appraisalForm);
    return data ? normalise(data, engagementAppraisalReviewCycleRevieweeSchema) : {};
  },
};
