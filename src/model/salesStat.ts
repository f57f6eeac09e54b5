import {entity, shape} from '@/core/normalise';

export const sectionSalesStatsSchemaKey = 'sectionSalesStatsByDate';
export const reportSchema = shape({[sectionSalesStatsSchemaKey]: [entity(sectionSalesStatsSchemaKey, {}, 'date')]});
