/*
 * Stores one row of sales for a section and day, and gives the rows of a period back as tables by
 * date. Both routes pass through forLeaders, which turns employees away before any data is read.
 */
import type {DayAggregates, DaySectionSales} from '@/store/storefront/actions';
import {salesId, type DaySales} from '../demo/sectionSales';
import {add} from '../demo/table';
import {findRow, ofOrganisation, Refusal, type Answer, type Call, type Resource} from '../resource';

/** An answer for managers and supervisors, who count the till too. */
const forLeaders =
  (answer: Answer): Answer =>
  call => {
    if (call.accessLevel === 'employee') throw new Refusal(403, 'Only managers and supervisors can do this');
    return answer(call);
  };

/** The daily sales of the sections, and their targets. */
export const sectionSales: Resource = {
  'GET /section-sales-stats/aggregate/day': forLeaders((call): DayAggregates => {
    const {sectionId, start = '', end = ''} = call.query;
    // The result is not needed: the call is here to refuse a section that cannot be found.
    findRow(call, call.demo.sections, sectionId);
    const days = ofOrganisation(call, call.demo.sectionSales).filter(
      row => row.sectionId === sectionId && row.date >= start && row.date <= end,
    );
    // Leaves out days whose value is null but keeps 0 and false. A day with actual 0 and target
    // null appears in the actual sales as 0 and is absent from the targets.
    const byDate = <Value>(valueOf: (row: DaySales) => Value | null) =>
      Object.fromEntries(days.flatMap(row => (valueOf(row) === null ? [] : [[row.date, valueOf(row) as Value]])));
    return {
      actualSalesByDate: byDate(({actual}) => actual),
      targetSalesByDate: byDate(({target}) => target),
      hasSaleNotAt12: byDate(({isSpread}) => isSpread),
    };
  }),
  'PUT /section-sales-stats/day': forLeaders((call: Call<DaySectionSales>) => {
    const {sectionId, date, actualSales = null} = call.body;
    const {id} = findRow(call, call.demo.sections, sectionId);
    const day = {sectionId: id, date};
    // Looking up and creating use the same id, so entering a day again changes its row and adds no
    // second one.
    const row =
      call.demo.sectionSales.get(salesId(day)) ??
      add(call.demo.sectionSales, {
        id: salesId(day),
        organisationId: call.organisationId,
        ...day,
        target: null,
        actual: null,
        isSpread: false,
      });
    // The target stays as it is. A missing amount was turned into null above and clears the day.
    row.actual = actualSales;
  }),
};
