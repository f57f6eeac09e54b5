import moment from 'moment-timezone';
import {addShift, addWeek, createAttendance, recordOf, type Outlet, type ShiftSlot} from './attendance';
import {accounts, colleagues, DHOBY, GINZA, ORCHARD} from './people';
import {addToday} from './storefront';
import {add} from './table';
import {addWorkedDays} from './worked';

const people = [...accounts, ...colleagues];

/** The shifts of the staff around `now`, and what they have clocked. */
export const createSchedule = (
  now: Date,
  sections: ReadonlyMap<string, Outlet>,
  timezoneOf: (organisationId: string) => string,
) => {
  const tables = createAttendance();
  const minute = moment(now).startOf('minute');
  const at = (minutes: number) => minute.clone().add(minutes, 'minutes');
  const today = moment(now).tz('Asia/Singapore').startOf('day');
  const tomorrowAt = (hour: number) => today.clone().add(1, 'day').hour(hour);

  const work = (
    key: string,
    start: moment.Moment,
    end: moment.Moment,
    {sectionId = ORCHARD, breakAt}: {sectionId?: string; breakAt?: moment.Moment} = {},
  ) => {
    const [userId = ''] = key.split('-');
    const section = sections.get(sectionId);
    if (!section) throw new Error(`No section ${sectionId}`);
    return addShift(tables, section, timezoneOf(section.organisationId), {
      key,
      userId,
      roleId: people.find(({uid}) => uid === userId)?.memberships[section.organisationId]?.roleIds[0] ?? '',
      timeStart: start.toISOString(),
      timeEnd: end.toISOString(),
      ...(breakAt && {
        breakTime: 60,
        breakTimeStart: breakAt.toISOString(),
        breakTimeEnd: breakAt.clone().add(1, 'hour').toISOString(),
      }),
    });
  };

  work('u2', at(60), at(360), {sectionId: GINZA});
  work('u3', at(10), at(130));
  work('u3-later', at(190), at(430));
  work('u4', at(-5), at(475));
  work('u5', at(-5), at(475), {breakAt: at(-5)});
  work('u8', at(-5), tomorrowAt(2));
  work('u4-tomorrow', tomorrowAt(12), tomorrowAt(20));
  work('u5-tomorrow', tomorrowAt(12), tomorrowAt(18), {breakAt: tomorrowAt(14)});
  work('u11', at(-5), at(475), {sectionId: DHOBY});
  work('u22', at(240), at(480));
  const clock = (slot: ShiftSlot, recordType: 'CLOCK_IN' | 'CLOCK_OUT', minutesLate = 0) => {
    const {timeStart, timeEnd, sectionId, id: shiftSlotId, userId} = slot;
    const planned = recordType === 'CLOCK_IN' ? timeStart : timeEnd;
    const time = moment(planned).add(minutesLate, 'minutes').toISOString();
    const {id} = add(tables.clockRecords, {
      recordType,
      time,
      createdAt: time,
      createdBy: userId ?? '',
      sectionId,
      shiftSlotId,
      clockRequestId: null,
      CicoValidation: null,
    });
    recordOf(tables, slot)[recordType === 'CLOCK_IN' ? 'clockInId' : 'clockOutId'] = id;
  };
  for (const slot of [work('u9', at(-485), at(-20)), work('u21', at(-120), at(360))]) clock(slot, 'CLOCK_IN');

  // a full week behind the full-timer: on time, late, past midnight, absent
  const lastWeek = today.clone().startOf('isoWeek').subtract(1, 'week');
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
  addWorkedDays(tables, {work, clock}, lastWeek, today);
  addToday(tables, {work, clock}, minute, today);
  const yesterdayAt = (hour: number) => today.clone().subtract(1, 'day').hour(hour);
  const served = work('u42-yesterday', yesterdayAt(9), yesterdayAt(17), {sectionId: GINZA});
  clock(served, 'CLOCK_IN', -8);
  clock(served, 'CLOCK_OUT', 12);
  // the rest of this week, for the two whom nobody signs in as
  const sunday = today.clone().endOf('isoWeek');
  for (const day = today.clone().add(1, 'day'); day.isBefore(sunday); day.add(1, 'day')) {
    const hour = (hours: number) => day.clone().hour(hours);
    work(`u21-planned-${day.isoWeekday()}`, hour(7), hour(15), {breakAt: hour(11)});
    if (day.isoWeekday() > 4) work(`u22-planned-${day.isoWeekday()}`, hour(11), hour(17));
  }

  // the first week without a shift is still being planned
  const last = [...tables.weeks.values()].filter(({sectionId}) => sectionId === ORCHARD).map(({start}) => start);
  const start = moment(last.sort().at(-1)).add(1, 'week').format('YYYY-MM-DD');
  const {organisationId = ''} = sections.get(ORCHARD) ?? {};
  addWeek(tables, {organisationId, sectionId: ORCHARD, start, status: 'assigning'});
  return tables;
};
