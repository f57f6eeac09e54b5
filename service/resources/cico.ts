/*
 * Carries out the clock actions: in, out, breaks and requests for more work, with or without a
 * planned shift. One endpoint looks up the action by its type, demands proof and runs it. An
 * action first checks that the slot or request is the caller's, then adds a clock record, and
 * links that record's id to the attendance. Shift records and clock requests share the fields for
 * clock-in, clock-out and breaks, so the same helpers serve both.
 */
import moment from 'moment-timezone';
import type {CicoActionType} from '@/store/cico/cicoActionTypes';
import {attendanceReply, detailOf, minutesBetween, recordReply, slotReply} from '../attendanceReplies';
import {
  addClockRecord,
  addClockRequest,
  addShift,
  newBreak,
  recordOf,
  type Attendance,
  type StoredClockRecord,
  type StoredSlot,
} from '../demo/attendance';
import {add, where} from '../demo/table';
import {demandPending, findRow, Refusal, type Call, type Resource} from '../resource';
import {demandProof, type ClockAction} from './clockProofs';

/**
 * The keys are sent to the client as the code in errorDetail, so renaming one changes the reply.
 */
const refusals = {
  'CICO-1': 'It is too early to clock in to this shift',
  'CICO-2': 'This shift has already ended',
  'CICO-3': 'You are already clocked in',
  'CICO-5': 'This shift ended more than 12 hours ago. Please ask your manager to add your clock-out',
  'CICO-18': 'You have not clocked in to this shift',
  'CICO-19': 'This shift belongs to somebody else',
  'CICO-20': 'Nobody is assigned to this shift',
};
const refuseIf = (isRefused: boolean, code: keyof typeof refusals) => {
  if (isRefused) throw new Refusal(400, refusals[code], {code});
};
const demand = (isGiven: unknown, message: string) => {
  if (!isGiven) throw new Refusal(400, message);
};

type ClockCall = Call<ClockAction>;

/**
 * An unassigned slot has to be tested first, or it would be reported as belonging to somebody
 * else. The shift record comes along because the clock-in, clock-out and breaks are kept there.
 */
const ownSlot = (call: ClockCall, id = call.body.shiftSlotId) => {
  const slot = findRow(call, call.demo.shiftSlots, id);
  refuseIf(!slot.userId, 'CICO-20');
  refuseIf(slot.userId !== call.userId, 'CICO-19');
  return {slot, record: recordOf(call.demo, slot)};
};
/**
 * Works only while the request is pending: after the manager's decision, breaks and clock-outs can
 * no longer be added to it.
 */
const ownRequest = (call: ClockCall) => {
  const request = findRow(call, call.demo.clockRequests, call.body.clockRequestId);
  if (request.requesterId !== call.userId) throw new Refusal(403, 'This clock-in belongs to somebody else');
  return demandPending(request, 'Your manager has already decided on this clock-in');
};

/**
 * Adds a clock record for this moment. The given fields are spread last, so a time among them
 * replaces the present one, while createdAt still tells when the record was made.
 */
const clock = (
  {demo, userId, body}: ClockCall,
  record: Pick<StoredClockRecord, 'recordType' | 'sectionId'> & Partial<StoredClockRecord> & {time?: string},
) => {
  const now = demo.time().toISOString();
  const {geoData, attachmentLink} = body;
  // Holds only the parts that were sent. With neither position nor photo the validation becomes
  // null rather than an empty object.
  const proof = {
    ...(geoData && {CicoGeoData: geoData}),
    ...(attachmentLink && {CicoPhoto: {attachmentLink}}),
  };
  return addClockRecord(demo, {
    time: now,
    createdAt: now,
    createdBy: userId,
    CicoValidation: Object.keys(proof).length ? proof : null,
    ...record,
  });
};
/**
 * The time is left out when there is none: a key holding undefined would overwrite the present
 * time in clock.
 */
const clockSlot = (
  call: ClockCall,
  {id, sectionId}: StoredSlot,
  recordType: StoredClockRecord['recordType'],
  time?: string,
) => clock(call, {recordType, sectionId, shiftSlotId: id, ...(time && {time})});
const slotClocked = ({demo}: Call, record: StoredClockRecord, slot: StoredSlot) => ({
  ...record,
  ShiftSlot: slotReply(demo, slot),
});

/**
 * At most one break runs at a time, because startBreak refuses a second, so the first match is
 * enough.
 */
const runningBreak = ({BreakRecords}: Attendance) => BreakRecords.find(({timeEnd}) => !timeEnd);
const startBreak = ({demo}: Call, attendance: Attendance) => {
  demand(attendance.clockInId && !attendance.clockOutId, 'Please clock in before you take a break');
  demand(!runningBreak(attendance), 'You are already on a break');
  // Numbered from the breaks so far: the first break of attendance a gets break-a-1, the next
  // break-a-2.
  const id = `break-${attendance.id}-${attendance.BreakRecords.length + 1}`;
  attendance.BreakRecords.push(newBreak(id, demo.time().toISOString()));
};
/**
 * Tells by its result whether a break was running. A clock-out ignores that, while stopBreak turns
 * false into a refusal.
 */
const endBreak = (attendance: Attendance, time: moment.MomentInput, endedBy: string) => {
  const running = runningBreak(attendance);
  if (!running) return false;
  // A break never ends before it starts. If it began at 18:10 and the automatic clock-out is set
  // to 18:00, it ends at 18:10.
  const end = moment.max(moment(time), moment(running.timeStart));
  Object.assign(running, {timeEnd: end.toISOString(), duration: minutesBetween(running.timeStart, end), endedBy});
  return true;
};
const stopBreak = ({demo, userId}: Call, attendance: Attendance) =>
  demand(endBreak(attendance, demo.time(), userId), 'You are not on a break');

/** Ends an attendance, and a break that is still running. A further clock-out takes the place of the one before. */
const finish = (attendance: Attendance, {id, time}: StoredClockRecord) => {
  endBreak(attendance, time, 'Rostiva');
  attendance.clockOutId = id;
};

const slotToLeave = (call: ClockCall) => {
  const {slot, record} = ownSlot(call);
  refuseIf(!record.clockInId, 'CICO-18');
  // The third argument keeps the fraction. Without it, 12.5 hours would be cut to 12 and pass the
  // limit.
  refuseIf(call.demo.time().diff(slot.timeEnd, 'hours', true) > 12, 'CICO-5');
  return {slot, record};
};

type BreakChange = (call: ClockCall, attendance: Attendance) => void;
/**
 * Makes an action out of a change to the breaks. The body names a shift record, so the slot is
 * looked up through it and ownership is then checked on the slot.
 */
const onBreakOf = (change: BreakChange) => (call: ClockCall) => {
  const {shiftSlotId} = findRow(call, call.demo.shiftRecords, call.body.shiftRecordId);
  const {slot, record} = ownSlot(call, shiftSlotId);
  change(call, record);
  return recordReply(call.demo, slot);
};
/**
 * The same for a clock-in without a shift, where the request itself is the attendance that holds
 * the breaks.
 */
const onUnscheduledBreakOf = (change: BreakChange) => (call: ClockCall) => {
  const request = ownRequest(call);
  change(call, request);
  return attendanceReply(call.demo, request);
};

/**
 * The Record type makes the compiler ask for a handler as soon as an action type is added.
 */
const actions: Record<CicoActionType, (call: ClockCall) => unknown> = {
  CLOCK_IN: call => {
    const {slot, record} = ownSlot(call);
    const {enablePreventEarlyClockIn, earlyClockInLimit} = detailOf(call.demo, slot.organisationId);
    const now = call.demo.time();
    // From here on the checks only read. The clock record is written after the last of them, so a
    // refused clock-in leaves nothing behind.
    refuseIf(record.clockInId !== null, 'CICO-3');
    // Counts the minutes until the start. With a limit of 15, clocking in 20 minutes early is
    // refused and 15 minutes early is accepted.
    refuseIf(enablePreventEarlyClockIn && minutesBetween(now, slot.timeStart) > earlyClockInLimit, 'CICO-1');
    // The very moment of the end already counts as too late.
    refuseIf(!now.isBefore(slot.timeEnd), 'CICO-2');
    const clockIn = clockSlot(call, slot, 'CLOCK_IN');
    // This link is what makes the person clocked in; the later checks look at it and not at the
    // clock records.
    record.clockInId = clockIn.id;
    return slotClocked(call, clockIn, slot);
  },
  CLOCK_OUT: call => {
    const {slot, record} = slotToLeave(call);
    const {isWorkMoreRequestEnabled, lateClockOutLimit} = detailOf(call.demo, slot.organisationId);
    // With a limit of 30, a clock-out 30 minutes after the end still passes and one after 31
    // minutes gets the 409. Where such requests are switched off, only the 12 hours of slotToLeave
    // apply.
    if (isWorkMoreRequestEnabled && minutesBetween(slot.timeEnd, call.demo.time()) > lateClockOutLimit) {
      throw new Refusal(409, 'This shift is over. Please send a work more request');
    }
    const clockOut = clockSlot(call, slot, 'CLOCK_OUT');
    finish(record, clockOut);
    return slotClocked(call, clockOut, slot);
  },
  WORK_MORE: call => {
    const {demo, userId, body} = call;
    const {slot, record} = slotToLeave(call);
    // An existing clock-out is kept, so asking a second time does not move it.
    if (body.shouldCreateAutoWorkMoreClockRecord && !record.clockOutId) {
      // The earlier of now and the planned end. For a shift until 18:00, asking at 18:40 gives
      // 18:00 and asking at 17:50 gives 17:50.
      const end = moment.min(demo.time(), moment(slot.timeEnd)).toISOString();
      finish(record, clockSlot(call, slot, 'CLOCK_OUT_AUTO', end));
    }
    const earlier = where(demo.workMoreRequests, {shiftRecordId: record.id, status: 'PENDING'});
    // Leaves one pending request per shift record. It has to happen before the new request is
    // added, or that one would be outdated as well.
    for (const request of earlier) request.status = 'OUTDATED';
    // counts as the clock-out once a manager has approved it
    const clockOut = clockSlot(call, slot, 'CLOCK_OUT_FOR_WMA');
    // The clock record is not linked to the shift record yet. The request keeps its id and time so
    // that the approval can do so.
    add(demo.workMoreRequests, {
      organisationId: slot.organisationId,
      shiftRecordId: record.id,
      userId,
      time: clockOut.time,
      reason: body.reason ?? null,
      status: 'PENDING',
      clockOutId: clockOut.id,
      createdAt: clockOut.createdAt,
    });
    return slotClocked(call, clockOut, slot);
  },

  AUTO_APPROVED_CLOCK_IN: call => {
    const {demo, userId, organisationId, body} = call;
    const section = findRow(call, demo.sections, body.sectionId);
    demand(section.attendanceMethod === 'AUTO_APPROVE', 'Your manager approves clock-ins at this outlet');
    const now = demo.time();
    // The end eight hours from now is provisional: somebody who comes at 09:00 is planned until
    // 17:00, and the clock-out then sets the real end. The clone is needed because add changes the
    // moment it is called on.
    const slot = addShift(demo, section, detailOf(demo, organisationId).timezone, {
      userId,
      roleId: where(demo.userRoles, {organisationId, userId})[0]?.roleId ?? '',
      timeStart: now.toISOString(),
      timeEnd: now.clone().add(8, 'hours').toISOString(),
      breakTime: 0,
    });
    const clockIn = clockSlot(call, slot, 'CLOCK_IN');
    recordOf(demo, slot).clockInId = clockIn.id;
    return slotClocked(call, clockIn, slot);
  },
  AUTO_APPROVED_CLOCK_OUT: call => {
    const {slot, record} = ownSlot(call);
    refuseIf(!record.clockInId, 'CICO-18');
    const clockOut = clockSlot(call, slot, 'CLOCK_OUT');
    // Also ends a running break at the time of the clock-out.
    finish(record, clockOut);
    // such a shift lasts as long as the person works
    for (const planned of [slot, findRow(call, call.demo.shifts, slot.shiftId)]) planned.timeEnd = clockOut.createdAt;
    return slotClocked(call, clockOut, slot);
  },

  CLOCK_IN_REQUEST: call => {
    const {demo, userId, organisationId, body} = call;
    const {id: sectionId} = findRow(call, demo.sections, body.sectionId);
    const clockIn = clock(call, {recordType: 'CLOCK_IN', sectionId});
    // The request needs the id of the clock-in, so the clock record is made first, without a
    // request id.
    const request = addClockRequest(demo, {
      organisationId,
      sectionId,
      requesterId: userId,
      clockInId: clockIn.id,
      createdAt: clockIn.createdAt,
    });
    // Completes the link in the other direction, now that the request has an id.
    clockIn.clockRequestId = request.id;
    return attendanceReply(demo, request);
  },
  CLOCK_OUT_REQUEST: call => {
    const request = ownRequest(call);
    // The request stays pending, so a further clock-out before the decision replaces this one.
    finish(request, clock(call, {recordType: 'CLOCK_OUT', sectionId: request.sectionId, clockRequestId: request.id}));
    return attendanceReply(call.demo, request);
  },

  START_BREAK: onBreakOf(startBreak),
  END_BREAK: onBreakOf(stopBreak),
  UNSCHEDULED_START_BREAK: onUnscheduledBreakOf(startBreak),
  UNSCHEDULED_END_BREAK: onUnscheduledBreakOf(stopBreak),
};

/** Clocking in and out, and breaks. */
export const cico: Resource = {
  'POST /cico': (call: ClockCall) => {
    const {type} = call.body;
    // Looks at own keys only, since a type such as toString would otherwise find a function that
    // every object inherits.
    const action = Object.hasOwn(actions, type) && actions[type];
    if (!action) throw new Refusal(400, 'This is no clock action');
    // Comes before the action, so that if it throws, no clock record has been written.
    demandProof(call);
    return action(call);
  },
  'POST /cico/notify-spoofing': () => ({}),
};
