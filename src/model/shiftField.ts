import {named, type ValueOf} from '@/core/named';
import {entity, shape} from '@/core/normalise';

export const QuestionType = named('TEXT', 'NUMBER', 'ATTACHMENT_LINK', 'CHECKBOX', 'RADIO');
export type QuestionType = ValueOf<typeof QuestionType>;

/** A question that the organisation asks its staff when they clock, such as "How many cups did you sell?". */
export interface ShiftField {
  id: string;
  organisationId: string;
  type: QuestionType;
  labelText: string;
  description?: string | null;
  order?: number | null;
}

/** A text, a number, yes or no, or the link of a picture. */
export type ShiftFieldAnswer = string | number | boolean | null;

/** The answer to one question, given for a shift slot or, without a scheduled shift, for a clock request. */
export interface ShiftFieldResponse {
  id: string;
  shiftFieldId: string;
  shiftSlotId?: string | null;
  clockRequestId?: string | null;
  value: {fieldResponse: ShiftFieldAnswer};
}

/** What answers are given for: a shift slot or, where no shift was scheduled, a clock request. */
export type Answered = {shiftSlotId: string; clockRequestId?: never} | {clockRequestId: string; shiftSlotId?: never};

export const shiftFieldsSchemaKey = 'ShiftFields';
export const shiftFieldResponsesSchemaKey = 'ShiftFieldResponses';
export const shiftFieldSchema = entity(shiftFieldsSchemaKey);
export const shiftFieldResponsesSchema = entity(shiftFieldResponsesSchemaKey);
export const shiftFieldWithResponsesSchema = shape({
  shiftFields: [shiftFieldSchema],
  shiftFieldResponses: [shiftFieldResponsesSchema],
});
