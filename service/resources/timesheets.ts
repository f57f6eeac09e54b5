/*
 * Reports worked and scheduled hours, leave and open questions per person, as JSON or as a CSV
 * file. Slots and leave days are first narrowed to the organisation and a range of local days,
 * then to the staff of a section or to one person. Nothing in the slots or records is changed;
 * hours and statuses are derived afresh for each request.
 */
import moment from 'moment-timezone';
import {localDate, recordReply, slotReply} from '../attendanceReplies';
import type {Demo} from '../demo';
import type {StoredSlot} from '../demo/attendance';
import {placeOf} from '../demo/staff';
import {where} from '../demo/table';
import {publishFile} from '../fileStore';
import {forManagers, isManager, ofOrganisation, Refusal, type Call, type Resource} from '../resource';
import {actualHours, scheduledHours, summed, workHours} from '../workHours';

/**
 * Both days are included, and either may be left out. They compare as text, which needs the form
 * YYYY-MM-DD.
 */
interface Days {
  from?: string;
  to?: string;
}
/** The assigned slots of the caller's organisation on these days. */
const slotsOn = (call: Call, {from = '', to = ''}: Days) =>
  ofOrganisation(call, call.demo.shiftSlots).filter(slot => {
    // A slot counts for the day on which it starts: one from 22:00 to 06:00 belongs wholly to the
    // first day.
    const date = localDate(call.demo, call.organisationId, slot.timeStart);
    // Open slots have no person and drop out here.
    return slot.userId && from <= date && date <= to;
  });

const leaveOn = (call: Call, {from = '', to = ''}: Days) =>
  ofOrganisation(call, call.demo.leaveDays).filter(({date}) => from <= date && date <= to);

const LONGEST_RANGE = 92;
/** The staff whose hours a manager may ask for, in one outlet or in all. */
const staffOf = ({demo, organisationId}: Call, sectionId?: string) => {
  // Without a section the filter covers the whole organisation.
  const members = where(demo.sectionUsers, {organisationId, ...(sectionId && {sectionId})});
  // The set holds somebody who belongs to several sections once. Members without a place in the
  // organisation are left out.
  return new Set(members.map(({userId}) => userId).filter(userId => placeOf(demo, organisationId, userId)));
};

/** Whether the person clocked in and never out, or has made a request on which nobody has decided. */
const needsAttention = (demo: Demo, slot: StoredSlot) => {
  const {clockInId, clockOutId, WorkMoreRequests, EditAttendanceRequests} = recordReply(demo, slot);
  // Before the slot's end a missing clock-out is normal, so it only counts afterwards.
  const isForgotten = clockInId && !clockOutId && demo.time().isAfter(slot.timeEnd);
  return isForgotten || [...WorkMoreRequests, ...EditAttendanceRequests].some(({status}) => status === 'PENDING');
};

/** The hours that people have worked. */
export const timesheets: Resource = {
  'GET /timesheets/roster': forManagers(call => {
    const {from, to, staffSectionIds} = call.query;
    if (moment(to).diff(from, 'days') > LONGEST_RANGE) throw new Refusal(400, 'Please choose 92 days at most.');
    const leave = leaveOn(call, {from, to});
    // Leave is included so that somebody who was away for the whole range is listed as well.
    const listed = new Set([...slotsOn(call, {from, to}), ...leave].map(({userId}) => userId));
    return {roster: [...staffOf(call, staffSectionIds)].filter(userId => listed.has(userId))};
  }),
  'GET /timesheets/discrepancies': forManagers(call => {
    const staff = staffOf(call, call.query.staffSectionIds);
    const counts: Record<string, number> = {};
    for (const slot of slotsOn(call, call.query)) {
      const userId = slot.userId ?? '';
      // A slot adds one at most: a forgotten clock-out together with two pending requests still
      // counts as 1. People with nothing to settle do not appear in the result.
      if (staff.has(userId) && needsAttention(call.demo, slot)) counts[userId] = (counts[userId] ?? 0) + 1;
    }
    return counts;
  }),
  'GET /v2/timesheets/:id': call => {
    const {demo, userId, parameters, query} = call;
    if (parameters.id !== userId && !isManager(call)) throw new Refusal(403, 'This timesheet belongs to somebody else');
    const slots = slotsOn(call, query).filter(slot => slot.userId === parameters.id);
    // The same sum serves both totals, with the way of counting passed in. Hours are keyed by slot
    // id, so each slot contributes once.
    const hoursOf = (count: typeof actualHours) =>
      summed(Object.fromEntries(slots.map(slot => [slot.id, count(demo, slot)])));
    const statuses = slots.map(slot => recordReply(demo, slot).status ?? '');
    // Looks for the word within the status, so one that contains both LATE and ECO counts for both
    // tags.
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
  'POST /v2/timesheets/csv/detail': forManagers((call: Call<Days & {staffSectionIds?: string}>) => {
    const {demo, organisationId, body} = call;
    const {from, to, staffSectionIds} = body;
    const staff = staffOf(call, staffSectionIds);
    const lines = slotsOn(call, {from, to}).flatMap(slot => {
      const person = demo.people.get(slot.userId ?? '')?.profile;
      // An empty list adds no line to the file.
      if (!person || !staff.has(person.uid)) return [];
      const {ClockInRecord, ClockOutRecord} = recordReply(demo, slot);
      const {basic, overtime} = actualHours(demo, slot);
      // The quotes keep a comma in a name from starting a new column.
      const name = `"${person.firstName} ${person.lastName}"`;
      const date = localDate(demo, organisationId, slot.timeStart);
      // Joining writes a missing clock time as an empty field, so the columns stay aligned. Basic
      // hours of 8 and overtime of 1.5 appear as 9.50.
      return [name, date, ClockInRecord?.time, ClockOutRecord?.time, (basic + overtime).toFixed(2)].join();
    });
    // The heading must name the columns in the order in which the lines above join them. With no
    // slots the file holds the heading alone.
    const text = ['Name,Date,Clock in,Clock out,Hours', ...lines].join('\n');
    return publishFile(call, `timesheet-${organisationId}-${from}-${to}.csv`, text);
  }),
};
