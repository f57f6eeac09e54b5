/*
 * Makes the shift templates of Kopi Corner, with times placed on the given day. Their ids come
 * from the lower-case name, and `addPlan` builds the same ids for its shifts, so the names have to
 * agree.
 */
import type {Moment} from 'moment-timezone';
import type {ShiftCategory} from '@/model/shiftCategory';
import {KOPI} from './people';
import {table, type OfOrganisation} from './table';

/** Templates of the shifts that a shop has again and again. */
export const createShiftCategories = (today: Moment) => {
  // Hours may pass 24: the night shift from 22 to 30 ends at 06:00 on the next day, with its break
  // from 02:00 to 03:00.
  const at = (hours: number) => today.clone().startOf('day').add(hours, 'hours').toISOString();
  const category = (
    name: string,
    color: string | null,
    from: number,
    until: number,
    breakFrom?: number,
  ): OfOrganisation<ShiftCategory> => ({
    id: `category-${name.toLowerCase()}`,
    organisationId: KOPI,
    name,
    color,
    timeStart: at(from),
    timeEnd: at(until),
    breakTime: 60,
    breakTimeStart: breakFrom === undefined ? null : at(breakFrom),
    breakTimeEnd: breakFrom === undefined ? null : at(breakFrom + 1),
    archivedAt: null,
  });
  return {
    shiftCategories: table([
      category('Morning', 'F4E489', 7, 15, 11),
      category('Evening', 'A0ADE8', 15, 23),
      category('Night', '8DB7EB', 22, 30, 26),
      {...category('Fair', 'FBA772', 10, 20), archivedAt: at(0)},
    ]),
  };
};
