import moment from 'moment-timezone';
import {attendanceReply, detailOf, localTime} from '../attendance';
import {addShift, addSlot, recordOf, type ClockRequest, type Shift} from '../demo/attendance';
import {where} from '../demo/table';
import {findRow, forManagers, ofOrganisation, Refusal, type Call, type Resource} from '../resource';

const clockInTime = ({demo}: Call, {clockInId}: ClockRequest) => demo.clockRecords.get(clockInId ?? '')?.time ?? '';

/** What the caller may see: employees their own. */
export const isVisible = ({userId, accessLevel}: Call, owner: string) => owner === userId || accessLevel !== 'employee';

/** A pending request, decided now. */
const decide = (call: Call, status: ClockRequest['status']) => {
  const request = findRow(call, call.demo.clockRequests, call.parameters.id);
  if (request.status !== 'PENDING') throw new Refusal(400, 'This clock request has already been decided');
  request.status = status;
  return request;
};

/** Somebody's seat in a shift: the one that waits for a clock-in, or one more. */
const seatIn = ({demo}: Call, shift: Shift, userId: string, roleId: string) => {
  const seats = where(demo.shiftSlots, {shiftId: shift.id, userId});
  const free = seats.find(slot => !recordOf(demo, slot).clockInId);
  return free ? Object.assign(free, {roleId}) : addSlot(demo, shift, {roleId, userId});
};

/** Clock-ins without a shift, on which a manager decides. */
export const clockRequests: Resource = {
  'GET /clock-requests/clockable': call => {
    const {demo, userId} = call;
    return [...demo.clockRequests.values()]
      .filter(request => {
        const today = localTime(demo, request.organisationId).startOf('day');
        const isOfToday = !today.isAfter(clockInTime(call, request));
        const isOpen = request.status === 'PENDING' && !request.clockOutId;
        return request.requesterId === userId && request.status !== 'APPROVED' && (isOpen || isOfToday);
      })
      .map(request => attendanceReply(demo, request));
  },
  'GET /clock-requests': call => {
    const {requesterId, statuses, timeStart, timeEnd, unfinished} = call.query;
    return ofOrganisation(call, call.demo.clockRequests)
      .filter(
        request =>
          isVisible(call, request.requesterId) &&
          (!requesterId || request.requesterId === requesterId) &&
          (!statuses || request.status === statuses) &&
          (!timeStart || !moment(clockInTime(call, request)).isBefore(timeStart)) &&
          (!timeEnd || !moment(clockInTime(call, request)).isAfter(timeEnd)) &&
          (!unfinished || !request.clockOutId),
      )
      .map(request => attendanceReply(call.demo, request));
  },
  'POST /clock-requests/:id/reject': forManagers(call => attendanceReply(call.demo, decide(call, 'REJECTED'))),
  'POST /clock-requests/:id/approve': forManagers(call => {
    const {demo, userId, organisationId, body} = call;
    const {shiftId, roleId, timeStart, timeEnd, breakTime} = body as Record<string, string> & {breakTime?: number};
    const shift = shiftId ? findRow(call, demo.shifts, shiftId) : undefined;
    const request = decide(call, 'APPROVED');
    const {requesterId, sectionId, clockInId, clockOutId, BreakRecords} = request;
    const slot = shift
      ? seatIn(call, shift, requesterId, roleId ?? '')
      : addShift(demo, findRow(call, demo.sections, sectionId), detailOf(demo, organisationId).timezone, {
          userId: requesterId,
          roleId: roleId ?? '',
          timeStart: timeStart ?? '',
          timeEnd: timeEnd ?? '',
          breakTime,
        });
    Object.assign(recordOf(demo, slot), {clockInId, clockOutId, BreakRecords});
    for (const record of demo.clockRecords.values()) {
      if (record.clockRequestId === request.id) record.shiftSlotId = slot.id;
    }
    for (const answer of demo.shiftFieldResponses.values()) {
      if (answer.clockRequestId === request.id) Object.assign(answer, {shiftSlotId: slot.id, clockRequestId: null});
    }
    Object.assign(request, {approverId: userId, approvedAt: demo.time().toISOString()});
    return attendanceReply(demo, request);
  }),
};
