import type {Moment} from 'moment-timezone';
import type {RequestType} from '../../src/model/shiftRequest';
import {addShift, type AttendanceTables, type Outlet, type ShiftRequest} from './attendance';
import {addPlan} from './plan';
import {add, table} from './table';

/** When somebody could work, on one day. */
export interface DayAvailability {
  id: string;
  organisationId: string;
  userId: string;
  availabilityDate: string;
  availabilityRange: [start: string, end: string];
  sectionIds: readonly string[];
}

/** Open shifts of next week that the staff are asked to take, and when the part-timer could work. */
export const createOffers = (tables: AttendanceTables, section: Outlet, today: Moment) => {
  const shiftRequests = table<ShiftRequest>();
  const dayAvailabilities = table<DayAvailability>();
  const {id: sectionId, organisationId} = section;
  const nextWeek = today.clone().startOf('isoWeek').add(1, 'week');
  const at = (day: number, hour: number) => nextWeek.clone().add(day, 'days').hour(hour).toISOString();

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
  addPlan(tables, shiftRequests, section, nextWeek);

  for (const day of [0, 1, 7]) {
    const availabilityDate = nextWeek.clone().add(day, 'days').format('YYYY-MM-DD');
    const availabilityRange: [string, string] = [at(day, day ? 18 : 9), at(day ? day + 1 : day, day ? 2 : 17)];
    const id = `availability-${day}`;
    add(dayAvailabilities, {
      id,
      organisationId,
      userId: 'u5',
      availabilityDate,
      availabilityRange,
      sectionIds: [sectionId],
    });
  }
  return {shiftRequests, dayAvailabilities};
};
