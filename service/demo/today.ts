import moment, {type Moment} from 'moment-timezone';
import {
  addClockRecord,
  addClockRequest,
  addSlot,
  newBreak,
  recordOf,
  type AttendanceTables,
  type Planner,
  type StoredShift,
  type StoredSlot,
} from './attendance';
import {KOPI, ORCHARD} from './people';
import {where} from './table';

const stations: Record<string, string> = {barista: 'Coffee bar', cashier: 'Till', cook: 'Kitchen'};
/** A name for one person's shift, which tells it from the others of its day. */
const nameOf = ({roleId, timeStart}: StoredSlot) => {
  const hour = moment.tz(timeStart, 'Asia/Singapore').hour();
  return `${stations[roleId]}, ${hour < 10 ? 'early' : hour < 14 ? 'midday' : 'late'}`;
};

/** A manager's day: one person is late, one is on a break, one is absent, and one works without a shift. */
export const addToday = (tables: AttendanceTables, {work, clock}: Planner, now: Moment, today: Moment) => {
  /** Soon after midnight the day has no earlier hours. */
  const ago = (minutes: number) => moment.max(today, now.clone().subtract(minutes, 'minutes'));
  const inHours = (hours: number) => now.clone().add(hours, 'hours');
  for (const slot of where(tables.shiftSlots, {organisationId: KOPI})) {
    const shift = tables.shifts.get(slot.shiftId);
    if (shift) shift.name = nameOf(slot);
  }
  const nameShift = ({shiftId}: StoredSlot, name: string) =>
    Object.assign(tables.shifts.get(shiftId) as StoredShift, {name});

  const late = work('u23', ago(180), inHours(4));
  const onBreak = addSlot(tables, nameShift(late, 'Morning'), {
    id: 'slot-u24',
    roleId: 'cashier',
    userId: 'u24',
    read: late.timeStart,
  });
  clock(late, 'CLOCK_IN', 22);
  clock(onBreak, 'CLOCK_IN');
  recordOf(tables, onBreak).BreakRecords.push(newBreak('break-today', ago(10).toISOString()));

  const absent = work('u25', ago(300), ago(60));
  const done = addSlot(tables, nameShift(absent, 'Deliveries'), {
    id: 'slot-u22-deliveries',
    roleId: 'barista',
    userId: 'u22',
  });
  clock(done, 'CLOCK_IN');
  clock(done, 'CLOCK_OUT', 3);

  const time = ago(45).toISOString();
  const place = {sectionId: ORCHARD, clockRequestId: 'lunch-rush'};
  addClockRequest(tables, {
    id: place.clockRequestId,
    organisationId: KOPI,
    sectionId: ORCHARD,
    requesterId: 'u22',
    clockInId: addClockRecord(tables, {recordType: 'CLOCK_IN', time, createdBy: 'u22', ...place}).id,
    createdAt: time,
  });
};
