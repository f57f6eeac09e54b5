/*
 * Handles two kinds of request about attendance: to work past the end of a shift, and to correct
 * clocked times. Both are listed by the same filter, which shows a caller only requests of people
 * they may see. Approving extra work changes the clock record and the shift record, while a
 * correction is only stored or edited here as a pending request.
 */
import type {EditAttendanceRequest} from '@/model/editAttendanceRequest';
import {localDate} from '../attendanceReplies';
import {recordOf, type StoredEditAttendanceRequest, type StoredWorkMoreRequest} from '../demo/attendance';
import {add} from '../demo/table';
import {
  demandPending,
  findRow,
  forManagers,
  maySee,
  ofOrganisation,
  Refusal,
  type Call,
  type Resource,
} from '../resource';

/** The requests that the query asks for, by person, status and the day of the shift. */
const wanted = <Kept extends StoredEditAttendanceRequest | StoredWorkMoreRequest>(
  call: Call,
  table: Map<string, Kept>,
) => {
  const {demo, query, organisationId} = call;
  // Days are compared as text, so the default end of '9999' comes after a day such as 2024-03-06.
  const {startDate = '', endDate = '9999', userId, status} = query;
  return ofOrganisation(call, table).filter(request => {
    // A request knows only its shift record, so the slot and its start are reached in two steps.
    const slot = demo.shiftSlots.get(demo.shiftRecords.get(request.shiftRecordId)?.shiftSlotId ?? '');
    // The local day on which the shift starts counts, not the day on which the request was made.
    const date = localDate(demo, organisationId, slot?.timeStart);
    return (
      maySee(call, request.userId) &&
      (!userId || request.userId === userId) &&
      (!status || request.status === status) &&
      startDate <= date &&
      date <= endDate
    );
  });
};

/**
 * Approving and rejecting both start here, so a request that is no longer pending can not be
 * decided on again.
 */
const pendingWorkMore = (call: Call) =>
  demandPending(findRow(call, call.demo.workMoreRequests), 'This request can no longer be acted upon');

type WishedTimes = Partial<Pick<EditAttendanceRequest, 'clockInTime' | 'clockOutTime' | 'remarks'>>;
const readTimes = ({clockInTime, clockOutTime = null, remarks = ''}: WishedTimes) => {
  // The clock-in is required, but the clock-out may be missing and is then stored as null. Equal
  // times are refused too: in at 09:00 and out at 09:00 is an error.
  if (!clockInTime || (clockOutTime && clockOutTime <= clockInTime)) {
    throw new Refusal(400, 'The clock-out must be later than the clock-in');
  }
  return {clockInTime, clockOutTime, remarks};
};

/** Employees ask to work past the end of a shift, or to have clocked times corrected. */
export const attendanceRequests: Resource = {
  'GET /work-more-requests': call => wanted(call, call.demo.workMoreRequests),
  'POST /work-more-request/:id/approve': forManagers((call: Call<{timeOutOverride?: string}>) => {
    const {demo, userId, body} = call;
    const request = pendingWorkMore(call);
    const {clockOutId, shiftRecordId} = request;
    // A time given by the manager wins over the time asked for.
    const time = body.timeOutOverride ?? request.time;
    // The clock record was already made when the request was sent. It takes the approved time
    // here, and the next step makes it the clock-out of the shift in place of an earlier one.
    Object.assign(findRow(call, demo.clockRecords, clockOutId ?? ''), {time});
    findRow(call, demo.shiftRecords, shiftRecordId).clockOutId = clockOutId;
    return [Object.assign(request, {status: 'APPROVED', approverId: userId, approvedAt: demo.time().toISOString()})];
  }),
  'POST /work-more-request/:id/reject': forManagers(call => {
    const decision = {status: 'REJECTED', rejectedBy: call.userId, rejectedAt: call.demo.time().toISOString()};
    // Only the request changes. The shift keeps the clock-out it had, because the record made for
    // the request is never linked to it.
    return [Object.assign(pendingWorkMore(call), decision)];
  }),

  'GET /edit-attendance-requests': call => wanted(call, call.demo.editAttendanceRequests),
  'POST /edit-attendance-requests': (call: Call<WishedTimes & {shiftSlotId: string}>) => {
    const {demo, userId, organisationId, body} = call;
    const slot = findRow(call, demo.shiftSlots, body.shiftSlotId);
    if (slot.userId !== userId) throw new Refusal(403, 'This shift belongs to somebody else');
    return add(demo.editAttendanceRequests, {
      ...readTimes(body),
      organisationId,
      userId,
      shiftRecordId: recordOf(demo, slot).id,
      status: 'PENDING',
      createdAt: demo.time().toISOString(),
    });
  },
  'PATCH /edit-attendance-requests/:id': (call: Call<WishedTimes>) => {
    const request = findRow(call, call.demo.editAttendanceRequests);
    if (request.userId !== call.userId) throw new Refusal(403, 'This request belongs to somebody else');
    // Both arguments are evaluated before anything is assigned, so refused times leave the request
    // as it was. The times and remarks are replaced together: leaving out the clock-out sets it to
    // null.
    return Object.assign(demandPending(request), readTimes(call.body));
  },
};
