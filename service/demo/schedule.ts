/*
 * Builds the demo's attendance tables around `now`. Two closures do the writing: `work` adds a
 * shift and `clock` records a clock time for it, and both are also handed to `addPastDays` and
 * `addToday`. Shifts of the moment are placed in minutes from `now`, the others by the hour of a
 * day in Singapore. The week still being planned comes last, because it is found from the weeks
 * already in the tables.
 */
import moment from 'moment-timezone';
import {addClockRecord, addShift, addWeek, createAttendance, recordOf, type Planner} from './attendance';
import type {createOrganisations} from './organisations';
import {addPastDays} from './pastDays';
import {accounts, colleagues, DHOBY, GINZA, KOPI, ORCHARD} from './people';
import {addToday} from './today';

const people = [...accounts, ...colleagues];

/** The shifts of the staff around `now`, and their attendance. */
export const createSchedule = (
  now: Date,
  {organisations, sections}: Pick<ReturnType<typeof createOrganisations>, 'organisations' | 'sections'>,
) => {
  const tables = createAttendance();
  const minute = moment(now).startOf('minute');
  const at = (minutes: number) => minute.clone().add(minutes, 'minutes');
  // The zone is set before `startOf`, otherwise the day would begin at midnight of the process's
  // zone. At 15:58 UTC it is still the same date in Singapore, at 16:02 UTC already the next.
  const today = moment(now).tz('Asia/Singapore').startOf('day');
  const tomorrowAt = (hour: number) => today.clone().add(1, 'day').hour(hour);

  const work: Planner['work'] = (key, start, end, {sectionId = ORCHARD, breakAt} = {}) => {
    // The key begins with the user id, so 'u4-tomorrow' belongs to u4. The role is the person's
    // first one in the section's organisation, which makes u2 a server at GINZA.
    const [userId = ''] = key.split('-');
    const section = sections.get(sectionId);
    if (!section) throw new Error(`No section ${sectionId}`);
    const {organisationId} = section;
    return addShift(tables, section, organisations.get(organisationId)?.detail.timezone ?? '', {
      key,
      userId,
      roleId: people.find(({uid}) => uid === userId)?.memberships[organisationId]?.roleIds[0] ?? '',
      timeStart: start.toISOString(),
      timeEnd: end.toISOString(),
      ...(breakAt && {
        breakTime: 60,
        breakTimeStart: breakAt.toISOString(),
        breakTimeEnd: breakAt.clone().add(1, 'hour').toISOString(),
      }),
    });
  };
  const clock: Planner['clock'] = (slot, recordType, minutesLate = 0) => {
    const {timeStart, timeEnd, sectionId, id: shiftSlotId, userId} = slot;
    const planned = recordType === 'CLOCK_IN' ? timeStart : timeEnd;
    const time = moment(planned).add(minutesLate, 'minutes').toISOString();
    const {id} = addClockRecord(tables, {recordType, time, createdBy: userId ?? '', sectionId, shiftSlotId});
    // The slot's record points to the new clock record, so clocking the same way twice would
    // replace the first id.
    recordOf(tables, slot)[recordType === 'CLOCK_IN' ? 'clockInId' : 'clockOutId'] = id;
  };

  work('u2', at(60), at(360), {sectionId: GINZA});
  work('u3', at(10), at(130));
  work('u3-later', at(190), at(430));
  work('u4', at(-5), at(475));
  // The break window opens together with the shift, so it is open at `now` and for 55 minutes
  // more.
  work('u5', at(-5), at(475), {breakAt: at(-5)});
  work('u8', at(-5), tomorrowAt(2));
  work('u4-tomorrow', tomorrowAt(12), tomorrowAt(20));
  work('u5-tomorrow', tomorrowAt(12), tomorrowAt(18), {breakAt: tomorrowAt(14)});
  work('u11', at(-5), at(475), {sectionId: DHOBY});
  work('u22', at(240), at(480));
  for (const slot of [work('u9', at(-485), at(-20)), work('u21', at(-120), at(360))]) clock(slot, 'CLOCK_IN');

  // the full-timer's last week has a shift of each kind: on time, late, past midnight, absent
  const lastWeek = today.clone().startOf('isoWeek').subtract(1, 'week');
  // `hour` accepts more than 23 and runs into the next day: 18 to 26 on day 3 is Thursday 18:00 to
  // Friday 02:00. A `late` of 0 means on time, so absence is tested as undefined; such a slot gets
  // no clock times.
  const worked = (day: number, from: number, until: number, late?: number) => {
    const hour = (hours: number) => lastWeek.clone().add(day, 'days').hour(hours);
    const slot = work(`u4-last-${day}`, hour(from), hour(until));
    if (late === undefined) return;
    clock(slot, 'CLOCK_IN', late);
    clock(slot, 'CLOCK_OUT', 7);
  };
  worked(0, 9, 17, -7);
  worked(1, 9, 17, 25);
  worked(3, 18, 26, 0);
  worked(4, 12, 20);
  addPastDays(tables, {work, clock}, lastWeek, today);
  addToday(tables, {work, clock}, minute, today);
  const yesterdayAt = (hour: number) => today.clone().subtract(1, 'day').hour(hour);
  // The key matters: the answers in `createShiftFields` name this slot as 'slot-u42-yesterday'.
  const served = work('u42-yesterday', yesterdayAt(9), yesterdayAt(17), {sectionId: GINZA});
  clock(served, 'CLOCK_IN', -8);
  clock(served, 'CLOCK_OUT', 12);
  // two colleagues, whom nobody signs in as, work for the rest of this week
  const sunday = today.clone().endOf('isoWeek');
  // `sunday` is the last moment of the week, so Sunday itself is included. On a Wednesday u21 gets
  // Thursday to Sunday and u22 Friday to Sunday; on a Sunday nothing is added.
  for (const day = today.clone().add(1, 'day'); day.isBefore(sunday); day.add(1, 'day')) {
    const hour = (hours: number) => day.clone().hour(hours);
    work(`u21-planned-${day.isoWeekday()}`, hour(7), hour(15), {breakAt: hour(11)});
    if (day.isoWeekday() > 4) work(`u22-planned-${day.isoWeekday()}`, hour(11), hour(17));
  }

  // the first week without a shift is still being planned
  const last = [...tables.weeks.values()].filter(({sectionId}) => sectionId === ORCHARD).map(({start}) => start);
  // Dates written as YYYY-MM-DD sort as text in order of time, so the last one is the latest:
  // 2026-12-21 leads to 2026-12-28.
  const start = moment(last.sort().at(-1)).add(1, 'week').format('YYYY-MM-DD');
  addWeek(tables, {organisationId: KOPI, sectionId: ORCHARD, start, status: 'assigning'});
  return tables;
};
