import {placeOf} from '../demo/staff';
import {add} from '../demo/table';
import {findRow, ofOrganisation, type Call, type Resource} from '../resource';

/** The slot or the clock request that answers belong to. */
const subjectOf = (call: Call, {shiftSlotId, clockRequestId}: Record<string, unknown>) =>
  shiftSlotId
    ? {shiftSlotId: findRow(call, call.demo.shiftSlots, String(shiftSlotId)).id, clockRequestId: null}
    : {shiftSlotId: null, clockRequestId: findRow(call, call.demo.clockRequests, String(clockRequestId)).id};

/** What staff are asked after a shift, and what they answered. */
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
  'POST /shift-field-responses': call => {
    const {demo, organisationId, userId, body} = call;
    const subject = subjectOf(call, body);
    return (body.fieldResponses as {shiftFieldId: string; value: unknown}[]).map(({shiftFieldId, value}) =>
      add(demo.shiftFieldResponses, {
        ...subject,
        organisationId,
        userId,
        shiftFieldId: findRow(call, demo.shiftFields, shiftFieldId).id,
        value: {fieldResponse: value},
      }),
    );
  },
  'PATCH /shift-field-responses': call =>
    (call.body.requests as {shiftFieldResponseId: string; answer: unknown}[]).map(({shiftFieldResponseId, answer}) =>
      Object.assign(findRow(call, call.demo.shiftFieldResponses, shiftFieldResponseId), {
        value: {fieldResponse: answer},
      }),
    ),
};
