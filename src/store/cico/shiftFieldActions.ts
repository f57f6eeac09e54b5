import {createUpperCaseAsyncAction} from '@/core/asyncAction';
import type {Entities} from '@/core/entitySlice';
import type {Answered, ShiftFieldAnswer} from '@/model/shiftField';

export type NewShiftFieldResponses = Answered & {
  userId: string;
  fieldResponses: readonly {shiftFieldId: string; value: ShiftFieldAnswer}[];
};
export interface ChangedShiftFieldResponses {
  requests: readonly {shiftFieldResponseId: string; answer: ShiftFieldAnswer}[];
}
type OrgQuery = Readonly<Record<string, string>>;

export const shiftFieldsActions = {
  /** Its success brings the questions that came with a timesheet. */
  fetchShiftFields: createUpperCaseAsyncAction<void, Entities>('FETCH_SHIFT_FIELDS'),
  fetchShiftFieldsData: createUpperCaseAsyncAction<Answered, Entities>('FETCH_SHIFT_FIELDS_DATA'),
  listShiftFieldsForUserOrgs: createUpperCaseAsyncAction<OrgQuery, Entities>('LIST_SHIFT_FIELDS_FOR_USER_ORGS'),
};
export const shiftFieldResponsesActions = {
  /** Its success brings the answers that came with a timesheet. */
  fetchShiftFieldResponses: createUpperCaseAsyncAction<void, Entities>('FETCH_SHIFT_FIELD_RESPONSES'),
  createShiftFieldResponses: createUpperCaseAsyncAction<NewShiftFieldResponses, Entities>(
    'CREATE_SHIFT_FIELD_RESPONSE',
  ),
  updateShiftFieldResponses: createUpperCaseAsyncAction<ChangedShiftFieldResponses, Entities>(
    'UPDATE_SHIFT_FIELD_RESPONSE',
  ),
};
