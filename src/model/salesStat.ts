import {entity, shape} from '@/core/normalise';

/** The sales of one section, by date. */
export const sectionSalesStatsSchemaKey = 'sectionSalesStatsByDate';
export const reportSchema = shape({[sectionSalesStatsSchemaKey]: [entity(sectionSalesStatsSchemaKey, {}, 'date')]});
