/*
 * Fills the demo tables with one day at KOPI and builds six days of sales for ORCHARD. `addToday`
 * first names the shifts that are already stored, so these have to be planned before it runs; then
 * it adds the day's special cases through the caller's `work` and `clock`. All its times are
 * counted from `now`, and those in the past stop at `today`. `createSectionSales` needs just the
 * day and shares no state with it.
 */
import moment, {type Moment} from 'moment-timezone';
import {addSlot, recordOf, type AttendanceTables, type Shift, type ShiftSlot} from './attendance';
import {KOPI, ORCHARD} from './people';
import {add, table, where} from './table';

const stations: Record<string, string> = {barista: 'Coffee bar', cashier: 'Till', cook: 'Kitchen'};
/** Of one person's shift, so that those of a day can be told apart. */
const nameOf = ({roleId, timeStart}: ShiftSlot) => {
  // The hour is read in Singapore whatever the machine's own zone: a start at 01:00 UTC is hour 9
  // there, thus "early". Hours 10 to 13 give "midday", later ones "late".
  const hour = moment.tz(timeStart, 'Asia/Singapore').hour();
  return `${stations[roleId]}, ${hour < 10 ? 'early' : hour < 14 ? 'midday' : 'late'}`;
};

interface Tools {
  work: (key: string, start: Moment, end: Moment) => ShiftSlot;
  clock: (slot: ShiftSlot, recordType: 'CLOCK_IN' | 'CLOCK_OUT', minutesLate?: number) => void;
}

/** What a manager's day is made of: somebody is late, on a break, absent, or stays without a shift. */
export const addToday = (tables: AttendanceTables, {work, clock}: Tools, now: Moment, today: Moment) => {
  /** Soon after midnight the day has no earlier hours. */
  const ago = (minutes: number) => moment.max(today, now.clone().subtract(minutes, 'minutes'));
  const inHours = (hours: number) => now.clone().add(hours, 'hours');
  // Must come before the shifts below are added, as it would replace the names "Morning" and
  // "Deliveries".
  for (const slot of where(tables.shiftSlots, {organisationId: KOPI})) {
    const shift = tables.shifts.get(slot.shiftId);
    if (shift) shift.name = nameOf(slot);
  }

  const late = work('u23', ago(180), inHours(4));
  // `Object.assign` changes the stored shift itself and returns it, so the next slot joins the
  // very shift that `late` is on.
  const shift = Object.assign(tables.shifts.get(late.shiftId) as Shift, {name: 'Morning'});
  const onBreak = addSlot(tables, shift, {id: 'slot-u24', roleId: 'cashier', userId: 'u24', read: late.timeStart});
  clock(late, 'CLOCK_IN', 22);
  clock(onBreak, 'CLOCK_IN');
  const timeStart = ago(10).toISOString();
  recordOf(tables, onBreak).BreakRecords.push({
    id: 'break-today',
    timeStart,
    timeEnd: null,
    duration: null,
    createdAt: timeStart,
    endedBy: null,
    CicoValidation: [],
  });
  // No `clock` call follows for this slot, which is what makes u25 absent.
  const absent = work('u25', ago(300), ago(60));
  const deliveries = Object.assign(tables.shifts.get(absent.shiftId) as Shift, {name: 'Deliveries'});
  const done = addSlot(tables, deliveries, {id: 'slot-u22-deliveries', roleId: 'barista', userId: 'u22'});
  clock(done, 'CLOCK_IN');
  clock(done, 'CLOCK_OUT', 3);

  const stayed = ago(45).toISOString();
  const unplanned = {createdBy: 'u22', sectionId: ORCHARD, shiftSlotId: null, clockRequestId: 'lunch-rush'};
  const clockIn = {recordType: 'CLOCK_IN', time: stayed, createdAt: stayed, CicoValidation: null} as const;
  // The clock record is added while this request is being built, because `clockInId` needs its id;
  // the record in turn carries the request's id.
  add(tables.clockRequests, {
    id: unplanned.clockRequestId,
    organisationId: KOPI,
    sectionId: ORCHARD,
    requesterId: unplanned.createdBy,
    status: 'PENDING',
    clockInId: add(tables.clockRecords, {...clockIn, ...unplanned}).id,
    clockOutId: null,
    BreakRecords: [],
    createdAt: stayed,
    approverId: null,
    approvedAt: null,
  });
};

export interface DaySales {
  id: string;
  organisationId: string;
  sectionId: string;
  date: string;
  target: number | null;
  actual: number | null;
  /** Kept at several times of the day. */
  isSpread: boolean;
}
export const salesId = ({sectionId, date}: Pick<DaySales, 'sectionId' | 'date'>) => `${sectionId}-${date}`;

/** The last days were sold well; today is still to be counted, and tomorrow to come. */
export const createSectionSales = (today: Moment) => ({
  sectionSales: table(
    [null, null, 1920.5, 1655, 2140, 1800].map((actual, daysAgo): DaySales => {
      // The list begins with tomorrow: index 0 subtracts -1 days, index 1 is today, and index 2 is
      // yesterday with 1920.5. Without the clone each step would move `today` itself.
      const date = today
        .clone()
        .subtract(daysAgo - 1, 'days')
        .format('YYYY-MM-DD');
      const day = {sectionId: ORCHARD, date};
      return {id: salesId(day), organisationId: KOPI, ...day, target: 1800, actual, isSpread: daysAgo === 2};
    }),
  ),
});
