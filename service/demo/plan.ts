/*
 * Adds a morning and an evening shift on Monday, Tuesday and Thursday of the given week. Each
 * shift is stored first, then its seats and a request to u22, since both refer to the stored
 * shift.
 */
import type {Moment} from 'moment-timezone';
import {addSlot, weekId, type AttendanceTables, type Outlet, type ShiftRequest} from './attendance';
import {add, type Table} from './table';

/** A week that the manager is still planning: some seats are taken, and a part-timer has said when she can come. */
export const addPlan = (
  tables: AttendanceTables,
  requests: Table<ShiftRequest>,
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
      // A seat is a role and, after a space, the person who has it: 'barista u3' is taken, while
      // 'cook' gives a null user and stays open. The index keeps the ids of two barista seats
      // apart.
      const [roleId = '', userId = null] = seat.split(' ');
      addSlot(tables, added, {id: `slot-plan-${day}-${name.toLowerCase()}-${index}`, roleId, userId});
    }
    const id = `request-${added.id}`;
    // Days count from 0 for Monday, so u22 has accepted both of Monday's shifts and not yet
    // answered for Tuesday (1) and Thursday (3).
    const answer = {userId: 'u22', type: 'normal', availability: day % 2 ? 'UNRESPONDED' : 'ACCEPTED'} as const;
    add(requests, {id, organisationId, sectionId, shiftId: added.id, ...answer});
  };
  for (const day of [0, 1, 3]) {
    shift(day, 'Morning', 'F4E489', 7, 15, ['barista u3', 'barista', 'cashier u9', 'cook']);
    shift(day, 'Evening', 'A0ADE8', 15, 23, ['barista', 'cashier', 'cook u21']);
  }
};
