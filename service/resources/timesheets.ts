import moment from 'moment-timezone';
import type {TimecardUpdate} from '../../src/store/timesheet/timesheetsApi';
import {attendanceReply, localDate, recordReply, slotReply, tagsOf} from '../attendance';
import type {Demo} from '../demo';
import {recordOf, type ShiftSlot} from '../demo/attendance';
import {specialTags} from '../demo/specialTags';
import {placeOf} from '../demo/staff';
import {add, where} from '../demo/table';
import {
  findRow,
  forManagers,
  isManager,
  ofOrganisation,
  publishFile,
  Refusal,
  type Call,
  type Resource,
} from '../resource';
import {actualHours, scheduledHours, summed, workHours} from '../workHours';
import {auditChange, setTags} from './auditTrails';

interface Days {
  from?: string;
  to?: string;
}
/** The assigned slots of the caller's organisation on these days. */
const slotsOn = (call: Call, {from = '', to = ''}: Days) =>
  ofOrganisation(call, call.demo.shiftSlots).filter(slot => {
    const date = localDate(call.demo, call.organisationId, slot.timeStart);
    return slot.userId && from <= date && date <= to;
  });

const leaveOn = (call: Call, {from = '', to = ''}: Days) =>
  ofOrganisation(call, call.demo.leaveDays).filter(({date}) => from <= date && date <= to);

const LONGEST_RANGE = 92;
/** Everybody whose hours a manager may ask for, those of one outlet or all. */
const staffOf = ({demo, organisationId}: Call, sectionId?: string) => {
  const members = where(demo.sectionUsers, {organisationId, ...(sectionId && {sectionId})});
  return new Set(members.map(({userId}) => userId).filter(userId => placeOf(demo, organisationId, userId)));
};

/** Clocked in and never out, or with a wish that nobody has decided on. */
const needsAttention = (demo: Demo, slot: ShiftSlot) => {
  const {clockInId, clockOutId, WorkMoreRequests, EditAttendanceRequests} = recordReply(demo, slot);
  const isForgotten = clockInId && !clockOutId && demo.time().isAfter(slot.timeEnd);
  return isForgotten || [...WorkMoreRequests, ...EditAttendanceRequests].some(({status}) => status === 'PENDING');
};

/** A corrected time takes the place of the clocked one; without a time nothing counts any more. */
const correct = (call: Call, slot: ShiftSlot, side: 'CLOCK_IN' | 'CLOCK_OUT', time: string | null) => {
  const {demo, userId: createdBy} = call;
  const {sectionId, id: shiftSlotId} = slot;
  const {id} = add(demo.clockRecords, {
    recordType: `${side}_OVERRIDE`,
    time: time as string,
    createdAt: demo.time().toISOString(),
    createdBy,
    sectionId,
    shiftSlotId,
    clockRequestId: null,
    CicoValidation: null,
  });
  recordOf(demo, slot)[side === 'CLOCK_IN' ? 'clockInId' : 'clockOutId'] = id;
};

/** What people have worked. */
export const timesheets: Resource = {
  'GET /timesheets/roster': forManagers(call => {
    const {from, to, staffSectionIds} = call.query;
    if (moment(to).diff(from, 'days') > LONGEST_RANGE) throw new Refusal(400, 'Please choose 92 days at most.');
    const leave = leaveOn(call, {from, to});
    const listed = new Set([...slotsOn(call, {from, to}), ...leave].map(({userId}) => userId));
    return {roster: [...staffOf(call, staffSectionIds)].filter(userId => listed.has(userId))};
  }),
  'GET /timesheets/discrepancies': forManagers(call => {
    const staff = staffOf(call, call.query.staffSectionIds);
    const counts: Record<string, number> = {};
    for (const slot of slotsOn(call, call.query)) {
      const userId = slot.userId ?? '';
      if (staff.has(userId) && needsAttention(call.demo, slot)) counts[userId] = (counts[userId] ?? 0) + 1;
    }
    return counts;
  }),
  'GET /v2/timesheets/:id': call => {
    const {demo, userId, parameters, query} = call;
    if (parameters.id !== userId && !isManager(call)) throw new Refusal(403, 'This timesheet belongs to somebody else');
    const slots = slotsOn(call, query).filter(slot => slot.userId === parameters.id);
    const hoursOf = (count: typeof actualHours) =>
      summed(Object.fromEntries(slots.map(slot => [slot.id, count(demo, slot)])));
    const statuses = slots.map(slot => recordReply(demo, slot).status ?? '');
    const countOf = (status: string) => statuses.filter(text => text.includes(status)).length;
    return {
      Timesheets: {actual: hoursOf(actualHours), scheduled: hoursOf(scheduledHours)},
      tags: {late: countOf('LATE'), absent: countOf('ABSENT'), eco: countOf('ECO')},
      leaveCount: 0,
      offInLieuCount: {},
      DayOffs: leaveOn(call, query).filter(({userId: owner}) => owner === parameters.id),
      Shifts: slots.map(slot => ({...demo.shifts.get(slot.shiftId), ShiftSlots: [slotReply(demo, slot)]})),
      ShiftFields: [],
      ShiftFieldResponses: [],
      Workhours: slots.map(slot => workHours(demo, slot)),
    };
  },
  'POST /v2/timesheets/csv/detail': forManagers(call => {
    const {demo, organisationId, body} = call;
    const {from, to, staffSectionIds} = body as Days & {staffSectionIds?: string};
    const staff = staffOf(call, staffSectionIds);
    const lines = slotsOn(call, {from, to}).flatMap(slot => {
      const person = demo.people.get(slot.userId ?? '')?.profile;
      if (!person || !staff.has(person.uid)) return [];
      const {ClockInRecord, ClockOutRecord} = recordReply(demo, slot);
      const {basic, overtime} = actualHours(demo, slot);
      const name = `"${person.firstName} ${person.lastName}"`;
      const date = localDate(demo, organisationId, slot.timeStart);
      return [name, date, ClockInRecord?.time, ClockOutRecord?.time, (basic + overtime).toFixed(2)].join();
    });
    const text = ['Name,Date,Clock in,Clock out,Hours', ...lines].join('\n');
    return publishFile(call, `timesheet-${organisationId}-${from}-${to}.csv`, text);
  }),

  'POST /shift-records/acknowledge': call => {
    const {demo, userId, body} = call;
    const slots = (body.ids as string[]).map(id => {
      const slot = findRow(call, demo.shiftSlots, findRow(call, demo.shiftRecords, id).shiftSlotId);
      if (slot.userId !== userId) throw new Refusal(404, 'Not found');
      return slot;
    });
    if (slots.some(({timeEnd}) => moment(timeEnd).isAfter(demo.time()))) {
      throw new Refusal(400, 'This shift has not ended yet');
    }
    return slots.map(slot => {
      const record = recordOf(demo, slot);
      record.acknowledgedAt ??= demo.time().toISOString();
      return recordReply(demo, slot);
    });
  },
  'POST /shift-records/:id/timecard-update': forManagers(call => {
    const {demo, body} = call;
    const {clockInTime, clockOutTime, note, breakOverride, specialTagIds} = body as Partial<TimecardUpdate>;
    const record = findRow(call, demo.shiftRecords);
    const slot = findRow(call, demo.shiftSlots, record.shiftSlotId);
    const {ClockInRecord, ClockOutRecord} = attendanceReply(demo, record);
    // null takes a time away: the clocked one does not count either
    const start = clockInTime === undefined ? ClockInRecord?.time : clockInTime;
    const end = clockOutTime === undefined ? ClockOutRecord?.time : clockOutTime;
    if (start && end && !moment(end).isAfter(start)) throw new Refusal(400, 'The clock-out must be after the clock-in');
    if (clockInTime !== undefined) correct(call, slot, 'CLOCK_IN', clockInTime);
    if (clockOutTime !== undefined) correct(call, slot, 'CLOCK_OUT', clockOutTime);
    if (breakOverride !== undefined) {
      auditChange(call, {
        auditableId: record.id,
        auditableType: 'ShiftRecord',
        beforeChange: {breakDurationOverride: record.breakDurationOverride},
        afterChange: {breakDurationOverride: breakOverride},
      });
      record.breakDurationOverride = breakOverride;
    }
    if (specialTagIds) setTags(call, record, specialTagIds);
    if (note !== undefined) slot.note = note;
    return {...recordReply(demo, slot), ShiftSlot: {...slotReply(demo, slot), ShiftRecord: undefined}};
  }),

  'GET /special-tags': ({organisationId}) => specialTags.filter(tag => tag.organisationId === organisationId),
  'GET /special-tags/individual-timesheet': forManagers(call => {
    const record = findRow(call, call.demo.shiftRecords, call.query.taggableIds);
    return {[record.id]: tagsOf(record)};
  }),
};
