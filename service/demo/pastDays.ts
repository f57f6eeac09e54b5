/*
 * Fills the days from a given Monday up to yesterday with shifts, clock times and breaks, then
 * adds three open requests. The loop keeps in `latest` each person's last shift with both clock
 * times, and the first two requests are built on those slots, so the loop has to run before them.
 * Slots and clock records of planned shifts go through the caller's `work` and `clock`.
 */
import moment, {type Moment} from 'moment-timezone';
import {
  addClockRecord,
  addClockRequest,
  newBreak,
  recordOf,
  type AttendanceTables,
  type Planner,
  type StoredClockRecord,
  type StoredSlot,
} from './attendance';
import {KOPI, ORCHARD, TAMPINES} from './people';
import {add} from './table';

/** The weekdays on which somebody works, from 1 for Monday, and the hours from and until which. */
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
 * Read with the same counter as `clocksIn`. The lists have 12 and 11 entries, so the pairs repeat
 * only after 132 shifts. A negative number is early: -25 means leaving 25 minutes before the
 * planned end.
 */
const clocksOut = [2, 0, 6, 1, -25, 4, 9, 3, 0, 7, 5, 1];

/** The staff's work from a Monday until yesterday, and three requests about it that wait for a manager. */
export const addPastDays = (tables: AttendanceTables, {work, clock}: Planner, monday: Moment, today: Moment) => {
  const latest: Record<string, StoredSlot> = {};
  let count = 0;
  // `add` changes `day` itself, so times derived from it start from a clone.
  for (const day = monday.clone(); day.isBefore(today, 'day'); day.add(1, 'day')) {
    for (const {userId, days, from, until, sectionId} of rota) {
      if (!days.includes(day.isoWeekday())) continue;
      const key = `${userId}-worked-${day.format('MM-DD')}`;
      const slot = work(key, day.clone().hour(from), day.clone().hour(until), {sectionId});
      const [late, over] = [clocksIn[count % clocksIn.length] ?? null, clocksOut[count % clocksOut.length]];
      // Counts absences too, otherwise the null would be met again and again. On the first Monday
      // u3, u8, u9 and u21 take entries 0 to 3; on Wednesday u3 gets the null at entry 8 and keeps
      // a slot without clock times.
      count += 1;
      if (late === null) continue;
      clock(slot, 'CLOCK_IN', late);
      const pause = day.clone().hour(from + 4);
      recordOf(tables, slot).BreakRecords.push({
        ...newBreak(`break-${key}`, pause.toISOString()),
        timeEnd: pause.clone().add(30, 'minutes').toISOString(),
        duration: 30,
        endedBy: userId,
      });
      const hasForgotten = userId === 'u21' && day.isSame(monday);
      // The record keeps its clock-in and break but gets no clock-out.
      if (hasForgotten) continue;
      clock(slot, 'CLOCK_OUT', over);
      latest[userId] = slot;
    }
  }

  const request = (slot: StoredSlot) => ({
    organisationId: KOPI,
    userId: slot.userId ?? '',
    shiftRecordId: recordOf(tables, slot).id,
    status: 'PENDING' as const,
    createdAt: slot.timeEnd,
  });
  const after = (slot: StoredSlot, minutes: number) => moment(slot.timeEnd).add(minutes, 'minutes').toISOString();

  const {u3: early, u5: longer} = latest;
  if (longer) {
    const stay = {time: after(longer, 90), createdBy: 'u5', sectionId: ORCHARD, shiftSlotId: longer.id};
    add(tables.workMoreRequests, {
      id: 'late-delivery',
      ...request(longer),
      time: stay.time,
      reason: 'The delivery came late',
      clockOutId: addClockRecord(tables, {recordType: 'CLOCK_OUT_FOR_WMA', ...stay}).id,
    });
  }
  if (early) {
    const times = {clockInTime: early.timeStart, clockOutTime: after(early, 30)};
    add(tables.editAttendanceRequests, {...request(early), ...times, remarks: 'My phone was flat'});
  }
  const evening = today.clone().subtract(1, 'day').hour(18);
  const clockUnplanned = (recordType: StoredClockRecord['recordType'], time: Moment) =>
    addClockRecord(tables, {
      recordType,
      time: time.toISOString(),
      createdBy: 'u22',
      sectionId: ORCHARD,
      clockRequestId: 'stand-in',
    }).id;
  // Both clock records are made while this argument is built, so they name the request before it
  // is stored. Without the clone, adding three hours would also move `createdAt` from 18:00 to
  // 21:00.
  addClockRequest(tables, {
    id: 'stand-in',
    organisationId: KOPI,
    sectionId: ORCHARD,
    requesterId: 'u22',
    clockInId: clockUnplanned('CLOCK_IN', evening),
    clockOutId: clockUnplanned('CLOCK_OUT', evening.clone().add(3, 'hours')),
    createdAt: evening.toISOString(),
  });
};
