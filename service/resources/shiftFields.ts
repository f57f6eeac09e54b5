/*
 * Hands out the questions for a shift, stores the answers and takes in feedback. An answer is tied
 * to a question and to one subject, either a slot or a clock request. subjectOf settles which one
 * it is, both for storing and for finding answers, so the two sides agree on how the unused id is
 * written.
 */
import type {ShiftFieldAnswer} from '@/model/shiftField';
import type {UserFeedback} from '@/model/userFeedback';
import {placeOf} from '../demo/staff';
import {add} from '../demo/table';
import {findRow, ofOrganisation, type Call, type Resource} from '../resource';

/** The answers belong to a slot or to a clock request. */
type Subject = {shiftSlotId?: string; clockRequestId?: string};
type NewAnswers = Subject & {fieldResponses: {shiftFieldId: string; value: ShiftFieldAnswer}[]};
/**
 * A change names the stored answer, not the question, so it replaces the value and leaves the
 * subject alone.
 */
type ChangedAnswers = {requests: {shiftFieldResponseId: string; answer: ShiftFieldAnswer}[]};

/**
 * The slot wins if both ids are given. The other id is set to null and not left out, because the
 * answers are found by comparing both ids strictly, and undefined would not equal null.
 */
const subjectOf = (call: Call, {shiftSlotId, clockRequestId}: Subject) =>
  shiftSlotId
    ? {shiftSlotId: findRow(call, call.demo.shiftSlots, shiftSlotId).id, clockRequestId: null}
    : {shiftSlotId: null, clockRequestId: findRow(call, call.demo.clockRequests, clockRequestId).id};

/** Questions that the staff are asked after a shift, their answers, and their feedback. */
export const shiftFields: Resource = {
  'GET /shift-fields': ({demo, userId}) =>
    [...demo.shiftFields.values()].filter(field => placeOf(demo, field.organisationId, userId)),
  'GET /shift-fields-data': call => {
    const {shiftSlotId, clockRequestId} = subjectOf(call, call.query);
    return {
      shiftFields: ofOrganisation(call, call.demo.shiftFields),
      shiftFieldResponses: ofOrganisation(call, call.demo.shiftFieldResponses).filter(
        answer => answer.shiftSlotId === shiftSlotId && answer.clockRequestId === clockRequestId,
      ),
    };
  },
  'POST /shift-field-responses': (call: Call<NewAnswers>) => {
    const {demo, organisationId, userId, body} = call;
    // Looked up once, before the first answer is added, so an unknown slot or clock request leaves
    // no rows.
    const subject = subjectOf(call, body);
    return body.fieldResponses.map(({shiftFieldId, value}) =>
      add(demo.shiftFieldResponses, {
        ...subject,
        organisationId,
        userId,
        shiftFieldId: findRow(call, demo.shiftFields, shiftFieldId).id,
        value: {fieldResponse: value},
      }),
    );
  },
  'PATCH /shift-field-responses': (call: Call<ChangedAnswers>) =>
    call.body.requests.map(({shiftFieldResponseId, answer}) =>
      Object.assign(findRow(call, call.demo.shiftFieldResponses, shiftFieldResponseId), {
        value: {fieldResponse: answer},
      }),
    ),

  'POST /engagement/user-feedback': (call: Call<Omit<UserFeedback, 'route'>>) => {
    const {demo, organisationId, userId, body} = call;
    const {id: sectionId} = findRow(call, demo.sections, body.sectionId);
    // The caller's ids and the section that was found come after the body, so values of the same
    // name in the request cannot replace them.
    add(demo.userFeedback, {...body, organisationId, userId, sectionId});
  },
};
