import type {Moment} from 'moment-timezone';
import {KOPI} from './people';
import {table} from './table';

/** The shifts that a shop has again and again. Only the hours of their times matter. */
export const createShiftCategories = (today: Moment) => {
  const at = (hours: number) => today.clone().startOf('day').add(hours, 'hours').toISOString();
  const category = (name: string, color: string | null, from: number, until: number, breakFrom?: number) => ({
    id: `category-${name.toLowerCase()}`,
    organisationId: KOPI,
    name,
    color,
    timeStart: at(from),
    timeEnd: at(until),
    breakTime: 60,
    breakTimeStart: breakFrom === undefined ? null : at(breakFrom),
    breakTimeEnd: breakFrom === undefined ? null : at(breakFrom + 1),
    archivedAt: null as string | null,
  });
  return table([
    category('Morning', 'F4E489', 7, 15, 11),
    category('Evening', 'A0ADE8', 15, 23),
    category('Night', '8DB7EB', 22, 30, 26),
    {...category('Fair', 'FBA772', 10, 20), archivedAt: at(0)},
  ]);
};
