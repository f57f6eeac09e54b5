import {entity, shape} from '@/core/normalise';
import {has} from '@/core/values';

// Days that are paid at a special rate: weekly ones, such as every Sunday, and single dates, such as a public holiday.
// The screens call them weekends and events.

export const specialRateDatesSchemaKey = 'specialRateDates';
export const weeklyRateDaysSchemaKey = 'weeklyRateDays';
export const oneOffRateDatesSchemaKey = 'oneOffRateDates';
export const weeklyRateDaysSchema = entity(weeklyRateDaysSchemaKey);
export const oneOffRateDatesSchema = entity(oneOffRateDatesSchemaKey);
export const specialRateDatesSchema = shape({weekends: [weeklyRateDaysSchema], events: [oneOffRateDatesSchema]});

export const isOneOffRateDate = (value: unknown): value is {date: string} => has(value, 'date');
export const isWeeklyRateDay = (value: unknown): value is {day: string} => has(value, 'day');
