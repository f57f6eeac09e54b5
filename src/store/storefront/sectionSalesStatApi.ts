import {api} from '@/core/api';
import type {DayAggregates, DayAggregatesQuery, DaySectionSales} from './actions';

export const sectionSalesStatApi = {
  listDayAggregates: async ({end, sectionId, start}: DayAggregatesQuery) =>
    (await api.get<DayAggregates>('/section-sales-stats/aggregate/day', {params: {end, sectionId, start}})).data,
  upsertDay: async (sales: DaySectionSales) => {
    await api.put('/section-sales-stats/day', sales, {repeatable: true});
  },
};
