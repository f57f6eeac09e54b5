import {entitySlice, type ListState} from '@/core/entitySlice';
import {engagementAppraisalTemplateSchemaKey, type AppraisalTemplate} from '@/model/appraisal';
import {engagementAppraisalActions, fetchAppraisalCycles} from '../actions';

// The questionnaires of the appraisals. `appraisalRecords.ts` has the slices of all their other records.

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
