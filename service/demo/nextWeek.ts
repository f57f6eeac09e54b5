import type {Moment} from 'moment-timezone';
import type {DayAvailability} from '@/model/dayAvailability';
import type {RequestType} from '@/model/shiftRequest';
import {addShift, addSlot, weekId, type AttendanceTables, type Outlet, type StoredShiftRequest} from './attendance';
import {add, table, type OfMember, type Stored, type Table} from './table';

export type StoredAvailability = OfMember<Stored<DayAvailability>> & {sectionIds: readonly string[]};

/** Shifts that the manager is still filling: some slots are taken, and a part-timer has said when she can come. */
const addPlan = (
  tables: AttendanceTables,
  requests: Table<StoredShiftRequest>,
  {id: sectionId, organisationId, attendanceMethod}: Outlet,
  monday: Moment,
) => {
  const shift = (day: number, name: string, color: string, from: number, until: number, seats: string[]) => {
    const hour = (hours: number) => monday.clone().add(day, 'days').add(hours, 'hours').toISOString();
    const added = add(tables.shifts, {
      id: `shift-plan-${day}-${name.toLowerCase()}`,
      organisationId,
      sectionId,
      weekId: weekId({sectionId, start: monday.format('YYYY-MM-DD')}),
      attendanceMethod,
      timeStart: hour(from),
      timeEnd: hour(until),
      breakTime: 60,
      breakTimeStart: null,
      breakTimeEnd: null,
      name,
      color,
      shiftCategoryId: `category-${name.toLowerCase()}`,
    });
    for (const [index, seat] of seats.entries()) {
      const [roleId = '', userId = null] = seat.split(' ');
      addSlot(tables, added, {id: `slot-plan-${day}-${name.toLowerCase()}-${index}`, roleId, userId});
    }
    const id = `request-${added.id}`;
    const answer = {userId: 'u22', type: 'normal', availability: day % 2 ? 'UNRESPONDED' : 'ACCEPTED'} as const;
    add(requests, {id, organisationId, sectionId, shiftId: added.id, ...answer});
  };
  for (const day of [0, 1, 3]) {
    shift(day, 'Morning', 'F4E489', 7, 15, ['barista u3', 'barista', 'cashier u9', 'cook']);
    shift(day, 'Evening', 'A0ADE8', 15, 23, ['barista', 'cashier', 'cook u21']);
  }
};

/** Next week: shifts being planned, open ones that the staff are asked to take, and when the part-timer could work. */
export const createNextWeek = (tables: AttendanceTables, section: Outlet, today: Moment) => {
  const shiftRequests = table<StoredShiftRequest>();
  const dayAvailabilities = table<StoredAvailability>();
  const {id: sectionId, organisationId} = section;
  const monday = today.clone().startOf('isoWeek').add(1, 'week');
  const at = (day: number, hour: number) => monday.clone().add(day, 'days').hour(hour).toISOString();

  const offer = (type: RequestType, name: string, day: number, from: number, until: number, userIds: string[]) => {
    const {shiftId} = addShift(tables, section, today.tz() ?? '', {
      key: `open-${type}-${day}`,
      userId: null,
      roleId: 'cashier',
      name,
      timeStart: at(day, from),
      timeEnd: at(day + Math.floor(until / 24), until % 24),
    });
    for (const userId of userIds) {
      const id = `request-${shiftId}-${userId}`;
      add(shiftRequests, {id, organisationId, sectionId, shiftId, userId, type, availability: 'UNRESPONDED'});
    }
  };
  offer('normal', 'Lunch', 1, 11, 15, ['u5']);
  offer('normal', 'Late shift', 4, 18, 26, ['u5']);
  offer('alert', 'Stock take', 2, 9, 17, ['u4', 'u5']);
  addPlan(tables, shiftRequests, section, monday);

  for (const day of [0, 1, 7]) {
    add(dayAvailabilities, {
      id: `availability-${day}`,
      organisationId,
      userId: 'u5',
      availabilityDate: monday.clone().add(day, 'days').format('YYYY-MM-DD'),
      availabilityRange: day ? [at(day, 18), at(day + 1, 2)] : [at(day, 9), at(day, 17)],
      sectionIds: [sectionId],
    });
  }
  return {shiftRequests, dayAvailabilities};
};
