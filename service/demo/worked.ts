import moment, {type Moment} from 'moment-timezone';
import {recordOf, type AttendanceTables, type ClockRecord, type ShiftSlot} from './attendance';
import {KOPI, ORCHARD, TAMPINES} from './people';
import {add} from './table';

/** Weekdays from 1 for Monday, and the hours from and until which somebody works on them. */
const rota: readonly {userId: string; days: readonly number[]; from: number; until: number; sectionId?: string}[] = [
  {userId: 'u3', days: [1, 2, 3, 4, 5], from: 8, until: 17},
  {userId: 'u5', days: [2, 4, 6], from: 12, until: 18},
  {userId: 'u8', days: [1, 3, 5, 6], from: 14, until: 23},
  {userId: 'u9', days: [1, 2, 5, 6, 7], from: 9, until: 18},
  {userId: 'u10', days: [3, 4, 5, 7], from: 10, until: 19, sectionId: TAMPINES},
  {userId: 'u21', days: [1, 2, 3, 4, 7], from: 7, until: 15},
  {userId: 'u22', days: [3, 6, 7], from: 11, until: 17},
];
// How many minutes after the planned time people clock; null for somebody who never came.
const clocksIn = [-4, 0, 3, 22, -2, 1, -6, 5, null, 2, -3];
/**
 * One entry longer than `clocksIn`, so that the pairs shift: slot 11 takes -4 again but 1 instead
 * of 2, and a pair of positions returns only after 132 slots.
 */
const clocksOut = [2, 0, 6, 1, -25, 4, 9, 3, 0, 7, 5, 1];

interface Tools {
  work: (key: string, start: Moment, end: Moment, place: {sectionId?: string}) => ShiftSlot;
  clock: (slot: ShiftSlot, recordType: 'CLOCK_IN' | 'CLOCK_OUT', minutesLate?: number) => void;
}

/** What the staff have worked from a Monday until yesterday, and what of it waits for a manager. */
export const addWorkedDays = (tables: AttendanceTables, {work, clock}: Tools, monday: Moment, today: Moment) => {
  const latest: Record<string, ShiftSlot> = {};
  let count = 0;
  // `day` is moved in place by `add`, so whatever derives a time from it has to clone it first.
  for (const day = monday.clone(); day.isBefore(today, 'day'); day.add(1, 'day')) {
    for (const {userId, days, from, until, sectionId} of rota) {
      if (!days.includes(day.isoWeekday())) continue;
      const key = `${userId}-worked-${day.format('MM-DD')}`;
      const slot = work(key, day.clone().hour(from), day.clone().hour(until), {sectionId});
      const [late, over] = [clocksIn[count % clocksIn.length] ?? null, clocksOut[count % clocksOut.length]];
      // Counts before the absence is skipped; otherwise the same null would be read again for
      // every later slot.
      count += 1;
      if (late === null) continue;
      clock(slot, 'CLOCK_IN', late);
      // The break starts four hours after the planned start: from 8 gives 12:00 to 12:30.
      const [timeStart, timeEnd] = [0, 30].map(minute =>
        day
          .clone()
          .hour(from + 4)
          .minute(minute)
          .toISOString(),
      );
      recordOf(tables, slot).BreakRecords.push({
        id: `break-${key}`,
        timeStart: timeStart ?? '',
        timeEnd: timeEnd ?? '',
        duration: 30,
        createdAt: timeStart ?? '',
        endedBy: userId,
        CicoValidation: [],
      });
      // Leaves the first Monday's record of u21 with a clock-in and a break but no clock-out. The
      // slot doesn't enter `latest` either.
      const hasForgotten = userId === 'u21' && day.isSame(monday);
      if (hasForgotten) continue;
      clock(slot, 'CLOCK_OUT', over);
      latest[userId] = slot;
    }
  }

  const wish = (slot: ShiftSlot) => ({
    organisationId: KOPI,
    userId: slot.userId ?? '',
    shiftRecordId: recordOf(tables, slot).id,
    status: 'PENDING' as const,
    createdAt: slot.timeEnd,
  });
  const after = (slot: ShiftSlot, minutes: number) => moment(slot.timeEnd).add(minutes, 'minutes').toISOString();
  const record = (fields: Pick<ClockRecord, 'recordType' | 'time' | 'createdBy'> & Partial<ClockRecord>) =>
    add(tables.clockRecords, {
      createdAt: fields.time,
      sectionId: ORCHARD,
      shiftSlotId: null,
      clockRequestId: null,
      CicoValidation: null,
      ...fields,
    });

  // Either can be undefined: when `today` is the Tuesday after `monday`, u3 has worked but u5,
  // whose first day is Tuesday, has not.
  const {u3: early, u5: longer} = latest;
  if (longer) {
    // The clock record comes first, since the request refers to it by id. A slot that ends at
    // 18:00 gives 19:30.
    const stay = {time: after(longer, 90), createdBy: 'u5', shiftSlotId: longer.id};
    const clockOutId = record({recordType: 'CLOCK_OUT_FOR_WMA', ...stay}).id;
    add(tables.workMoreRequests, {
      id: 'late-delivery',
      ...wish(longer),
      time: stay.time,
      reason: 'The delivery came late',
      clockOutId,
    });
  }
  if (early) {
    const times = {clockInTime: early.timeStart, clockOutTime: after(early, 30)};
    add(tables.editAttendanceRequests, {...wish(early), ...times, remarks: 'My phone was flat'});
  }
  const evening = today.clone().subtract(1, 'day').hour(18);
  // Spread into both clock records below, so that they point to the request whose `clockInId` and
  // `clockOutId` point back to them.
  const unplanned = {clockRequestId: 'stand-in', createdBy: 'u22'};
  add(tables.clockRequests, {
    id: unplanned.clockRequestId,
    organisationId: KOPI,
    sectionId: ORCHARD,
    requesterId: unplanned.createdBy,
    status: 'PENDING',
    clockInId: record({recordType: 'CLOCK_IN', time: evening.toISOString(), ...unplanned}).id,
    clockOutId: record({recordType: 'CLOCK_OUT', time: evening.clone().add(3, 'hours').toISOString(), ...unplanned}).id,
    BreakRecords: [],
    createdAt: evening.toISOString(),
    approverId: null,
    approvedAt: null,
  });
};
