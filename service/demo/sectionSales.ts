import type {Moment} from 'moment-timezone';
import {KOPI, ORCHARD} from './people';
import {table} from './table';

export interface DaySales {
  id: string;
  organisationId: string;
  sectionId: string;
  date: string;
  target: number | null;
  actual: number | null;
  /** The day's figure is made up of several ones, each with its hour. */
  isSpread: boolean;
}
export const salesId = ({sectionId, date}: Pick<DaySales, 'sectionId' | 'date'>) => `${sectionId}-${date}`;

/** The last days' sales are known; today's and tomorrow's are not. */
export const createSectionSales = (today: Moment) => ({
  sectionSales: table(
    [null, null, 1920.5, 1655, 2140, 1800].map((actual, daysAgo): DaySales => {
      const date = today
        .clone()
        .subtract(daysAgo - 1, 'days')
        .format('YYYY-MM-DD');
      const day = {sectionId: ORCHARD, date};
      return {id: salesId(day), organisationId: KOPI, ...day, target: 1800, actual, isSpread: daysAgo === 2};
    }),
  ),
});
