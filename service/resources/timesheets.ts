import moment from 'moment-timezone';
import {localDate, minutesBetween, recordReply, slotReply} from '../attendance';
import type {Demo} from '../demo';
import {recordOf, type ShiftSlot} from '../demo/attendance';
import {findRow, isManager, ofOrganisation, Refusal, type Resource} from '../resource';

const breakdown = (minutes = 0, breakMinutes = 0) => {
  const worked = Math.max(0, minutes - breakMinutes) / 60;
  const basic = Math.min(worked, 8);
  return {basic, overtime: worked - basic, weekend: 0, event: 0, special: 0, breakTime: breakMinutes / 60};
};
type Breakdown = ReturnType<typeof breakdown>;

const scheduledHours = (demo: Demo, slot: ShiftSlot) =>
  breakdown(minutesBetween(slot.timeStart, slot.timeEnd), demo.shifts.get(slot.shiftId)?.breakTime ?? 0);
const actualHours = (demo: Demo, slot: ShiftSlot) => {
  const {ClockInRecord, ClockOutRecord, breakDuration} = recordReply(demo, slot);
  if (!ClockInRecord || !ClockOutRecord) return breakdown();
  return breakdown(minutesBetween(ClockInRecord.time, ClockOutRecord.time), breakDuration);
};

const summed = (list: Record<string, Breakdown>) => {
  const aggregate = breakdown();
  for (const hours of Object.values(list)) {
    for (const key of Object.keys(hours) as (keyof Breakdown)[]) aggregate[key] += hours[key];
  }
  return {aggregate, list};
};

/** What people have worked. */
export const timesheets: Resource = {
  'GET /v2/timesheets/:id': call => {
    const {demo, userId, organisationId, parameters, query} = call;
    if (parameters.id !== userId && !isManager(call)) throw new Refusal(403, 'This timesheet belongs to somebody else');
    const {from = '', to = ''} = query;
    const slots = ofOrganisation(call, demo.shiftSlots).filter(slot => {
      const date = localDate(demo, organisationId, slot.timeStart);
      return slot.userId === parameters.id && from <= date && date <= to;
    });
    const hoursOf = (count: typeof actualHours) =>
      summed(Object.fromEntries(slots.map(slot => [slot.id, count(demo, slot)])));
    const statuses = slots.map(slot => recordReply(demo, slot).status ?? '');
    const countOf = (status: string) => statuses.filter(text => text.includes(status)).length;
    return {
      Timesheets: {actual: hoursOf(actualHours), scheduled: hoursOf(scheduledHours)},
      tags: {late: countOf('LATE'), absent: countOf('ABSENT'), eco: countOf('ECO')},
      leaveCount: 0,
      offInLieuCount: {},
      DayOffs: [],
      Shifts: slots.map(slot => ({...demo.shifts.get(slot.shiftId), ShiftSlots: [slotReply(demo, slot)]})),
      ShiftFields: [],
      ShiftFieldResponses: [],
      Workhours: [],
    };
  },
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
};
