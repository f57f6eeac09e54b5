import {named, type ValueOf} from '@/core/named';
import {entity, shape} from '@/core/normalise';

export const QuestionType = named('TEXT', 'NUMBER', 'ATTACHMENT_LINK', 'CHECKBOX', 'RADIO');
export type QuestionType = ValueOf<typeof QuestionType>;

export interface ShiftField {
  id: string;
  organisationId: string;
  type: QuestionType;
  labelText: string;
  description?: string | null;
  order?: number | null;
}

/** What somebody answered: a text, a number, yes or no, or the address of a picture. */
export type ShiftFieldAnswer = string | number | boolean | null;

export interface ShiftFieldResponse {
  id: string;
  shiftFieldId: string;
  shiftSlotId?: string | null;
  clockRequestId?: string | null;
  value: {fieldResponse: ShiftFieldAnswer};
}

export const shiftFieldsSchemaKey = 'ShiftFields';
export const shiftFieldResponsesSchemaKey = 'ShiftFieldResponses';
export const shiftFieldSchema = entity(shiftFieldsSchemaKey);
export const shiftFieldResponsesSchema = entity(shiftFieldResponsesSchemaKey);
export const shiftFieldWithResponsesSchema = shape({
  shiftFields: [shiftFieldSchema],
  shiftFieldResponses: [shiftFieldResponsesSchema],
});
