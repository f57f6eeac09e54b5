/*
 * Serves the clock-ins that were made without a shift: their requesters and managers list them,
 * and managers reject or approve them. Both decisions go through decide, which accepts only a
 * pending request. An approval also finds or creates a shift slot, copies the clock-in, clock-out
 * and breaks to that slot's record, and points the related clock records and field answers at the
 * slot. The request holds no clock-in time of its own, so the filters look it up through
 * clockInId.
 */
import moment from 'moment-timezone';
import {attendanceReply, detailOf, localTime} from '../attendanceReplies';
import {addShift, addSlot, recordOf, type StoredClockRequest, type StoredShift} from '../demo/attendance';
import {where} from '../demo/table';
import {demandPending, findRow, forManagers, maySee, ofOrganisation, type Call, type Resource} from '../resource';

/**
 * Gives '' when there is no clock-in record. Moment reads that as an invalid time, for which
 * isBefore and isAfter are both false, so such a request passes the time filters below.
 */
const clockInTime = ({demo}: Call, {clockInId}: StoredClockRequest) =>
  demo.clockRecords.get(clockInId ?? '')?.time ?? '';

/**
 * Writes the new status at once, so a check that should leave the request pending has to run
 * before this.
 */
const decide = (call: Call, status: StoredClockRequest['status']) => {
  const request = findRow(call, call.demo.clockRequests);
  return Object.assign(demandPending(request, 'This clock request has already been decided'), {status});
};

/** Finds the person's slot in a shift that still waits for a clock-in, or adds one. */
const seatIn = ({demo}: Call, shift: StoredShift, userId: string, roleId: string) => {
  const seats = where(demo.shiftSlots, {shiftId: shift.id, userId});
  // Only a slot without a clock-in may be reused, because the approval overwrites the clock times
  // on the slot's record. A person whose slots in this shift all have a clock-in gets a further
  // one.
  const free = seats.find(slot => !recordOf(demo, slot).clockInId);
  return free ? Object.assign(free, {roleId}) : addSlot(demo, shift, {roleId, userId});
};

/** Names the shift that the clock-in belongs to, or the times of a new one. */
type Approval = {roleId: string; shiftId?: string} & Partial<Pick<StoredShift, 'timeStart' | 'timeEnd' | 'breakTime'>>;

/** Clock-ins without a shift, on which a manager decides. */
export const clockRequests: Resource = {
  'GET /clock-requests/clockable': call => {
    const {demo, userId} = call;
    return [...demo.clockRequests.values()]
      .filter(request => {
        // A pending request without a clock-out stays in the list however old it is; a finished or
        // rejected one drops out when the next day begins. A clock-in at 23:30 that is still open
        // is therefore listed after midnight too.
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
          maySee(call, request.requesterId) &&
          (!requesterId || request.requesterId === requesterId) &&
          (!statuses || request.status === statuses) &&
          (!timeStart || !moment(clockInTime(call, request)).isBefore(timeStart)) &&
          (!timeEnd || !moment(clockInTime(call, request)).isAfter(timeEnd)) &&
          (!unfinished || !request.clockOutId),
      )
      .map(request => attendanceReply(call.demo, request));
  },
  'POST /clock-requests/:id/reject': forManagers(call => attendanceReply(call.demo, decide(call, 'REJECTED'))),
  'POST /clock-requests/:id/approve': forManagers((call: Call<Approval>) => {
    const {demo, userId, organisationId, body} = call;
    const {shiftId, roleId, timeStart = '', timeEnd = '', breakTime} = body;
    // Looked up before decide, so that the request is still pending if this lookup refuses.
    const shift = shiftId ? findRow(call, demo.shifts, shiftId) : undefined;
    const request = decide(call, 'APPROVED');
    const {requesterId, sectionId, clockInId, clockOutId, BreakRecords} = request;
    const slot = shift
      ? seatIn(call, shift, requesterId, roleId)
      : addShift(demo, findRow(call, demo.sections, sectionId), detailOf(demo, organisationId).timezone, {
          userId: requesterId,
          roleId,
          timeStart,
          timeEnd,
          breakTime,
        });
    Object.assign(recordOf(demo, slot), {clockInId, clockOutId, BreakRecords});
    // The clock records keep their clockRequestId and gain the slot, while the answers below move
    // over to the slot entirely.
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
