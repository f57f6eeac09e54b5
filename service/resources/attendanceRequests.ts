import {localDate} from '../attendance';
import {recordOf, type EditAttendanceRequest, type WorkMoreRequest} from '../demo/attendance';
import {add} from '../demo/table';
import {findRow, forManagers, ofOrganisation, Refusal, type Call, type Resource} from '../resource';
import {isVisible} from './clockRequests';

/** Those about shifts of the wanted days, person and status. */
const wanted = <Kept extends EditAttendanceRequest | WorkMoreRequest>(call: Call, table: Map<string, Kept>) => {
  const {demo, query, organisationId} = call;
  const {startDate = '', endDate = '9999', userId, status} = query;
  return ofOrganisation(call, table).filter(request => {
    const slot = demo.shiftSlots.get(demo.shiftRecords.get(request.shiftRecordId)?.shiftSlotId ?? '');
    const date = localDate(demo, organisationId, slot?.timeStart);
    return (
      isVisible(call, request.userId) &&
      (!userId || request.userId === userId) &&
      (!status || request.status === status) &&
      startDate <= date &&
      date <= endDate
    );
  });
};

const pendingWorkMore = (call: Call) => {
  const request = findRow(call, call.demo.workMoreRequests, call.parameters.id);
  if (request.status !== 'PENDING') throw new Refusal(400, 'This request can no longer be acted upon');
  return request;
};

const wishedTimes = ({body}: Call) => {
  const {clockInTime, clockOutTime = null, remarks = ''} = body as Record<string, string>;
  if (!clockInTime || (clockOutTime && clockOutTime <= clockInTime)) {
    throw new Refusal(400, 'The clock-out must be later than the clock-in');
  }
  return {clockInTime, clockOutTime, remarks};
};

/** What employees ask of the hours that were clocked: to work more, or to have them corrected. */
export const attendanceRequests: Resource = {
  'GET /work-more-requests': call => wanted(call, call.demo.workMoreRequests),
  'POST /work-more-request/:id/approve': forManagers(call => {
    const {demo, userId, body} = call;
    const request = pendingWorkMore(call);
    const {clockOutId, shiftRecordId} = request;
    const time = String(body.timeOutOverride ?? request.time);
    Object.assign(findRow(call, demo.clockRecords, clockOutId), {time});
    findRow(call, demo.shiftRecords, shiftRecordId).clockOutId = clockOutId;
    return [Object.assign(request, {status: 'APPROVED', approverId: userId, approvedAt: demo.time().toISOString()})];
  }),
  'POST /work-more-request/:id/reject': forManagers(call => {
    const decision = {status: 'REJECTED', rejectedBy: call.userId, rejectedAt: call.demo.time().toISOString()};
    return [Object.assign(pendingWorkMore(call), decision)];
  }),

  'GET /edit-attendance-requests': call => wanted(call, call.demo.editAttendanceRequests),
  'POST /edit-attendance-requests': call => {
    const {demo, userId, organisationId, body} = call;
    const slot = findRow(call, demo.shiftSlots, String(body.shiftSlotId));
    if (slot.userId !== userId) throw new Refusal(403, 'This shift belongs to somebody else');
    return add(demo.editAttendanceRequests, {
      ...wishedTimes(call),
      organisationId,
      userId,
      shiftRecordId: recordOf(demo, slot).id,
      status: 'PENDING',
      createdAt: demo.time().toISOString(),
    });
  },
  'PATCH /edit-attendance-requests/:id': call => {
    const request = findRow(call, call.demo.editAttendanceRequests, call.parameters.id);
    if (request.userId !== call.userId) throw new Refusal(403, 'This request belongs to somebody else');
    if (request.status !== 'PENDING') throw new Refusal(400, 'This request has already been decided');
    return Object.assign(request, wishedTimes(call));
  },
};
