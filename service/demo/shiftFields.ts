/*
 * Provides the questions that Matcha Stand asks after a shift, one for each of five types, and the
 * answers u42 gave for yesterday's shift. The answers refer to questions and slot by id, so the
 * slot must exist under that id in the schedule. The photo of the till is left unanswered, and
 * feedback starts empty.
 */
import type {QuestionType, ShiftField, ShiftFieldAnswer, ShiftFieldResponse} from '@/model/shiftField';
import type {UserFeedback} from '@/model/userFeedback';
import {MATCHA} from './people';
import {table, type OfMember} from './table';

/**
 * The position comes from this list of ids, so 'cups' is 0 and 'remarks' 4. A new question has to
 * be added here too, otherwise it gets -1.
 */
const shiftField = (id: string, type: QuestionType, labelText: string, description = ''): ShiftField => ({
  id,
  organisationId: MATCHA,
  type,
  labelText,
  description,
  order: ['cups', 'cleaned', 'busy', 'till', 'remarks'].indexOf(id),
});

/** Given after yesterday's shift at Matcha Stand. */
const answer = (shiftFieldId: string, fieldResponse: ShiftFieldAnswer) => ({
  id: `answer-${shiftFieldId}`,
  organisationId: MATCHA,
  userId: 'u42',
  shiftFieldId,
  shiftSlotId: 'slot-u42-yesterday',
  clockRequestId: null,
  value: {fieldResponse},
});

/** The questions that the staff answer after a shift, and their feedback. */
export const createShiftFields = () => ({
  shiftFields: table([
    shiftField('cups', 'NUMBER', 'How many cups did you sell?', 'A rough number will do.'),
    shiftField('cleaned', 'CHECKBOX', 'Is the machine cleaned?'),
    shiftField('busy', 'RADIO', 'Was it busier than usual?'),
    shiftField('till', 'ATTACHMENT_LINK', 'A photo of the counted till'),
    shiftField('remarks', 'TEXT', 'Anything for the next shift?'),
  ]),
  shiftFieldResponses: table<OfMember<ShiftFieldResponse>>([
    answer('cups', 180),
    answer('cleaned', true),
    answer('busy', false),
    answer('remarks', 'The oat milk runs out tomorrow.'),
  ]),
  userFeedback: table<OfMember<UserFeedback> & {id: string}>(),
});
