import type {DateKey} from '@/core/dates';
import {entity} from '@/core/normalise';

/** When an employee could work on a day, and in which sections. */
export interface DayAvailability {
  id: string;
  userId?: string;
  availabilityDate: DateKey;
  /** ISO times in UTC. */
  availabilityRange: readonly [string, string];
  DayAvailabilitiesToSections?: readonly string[];
}

export const dayAvailabilitiesSchemaKey = 'DayAvailabilities';
export const dayAvailabilitiesToSectionsSchemaKey = 'DayAvailabilitiesToSections';
export const dayAvailabilitiesToSectionsSchema = entity(dayAvailabilitiesToSectionsSchemaKey);
export const dayAvailabilitySchema = entity(dayAvailabilitiesSchemaKey, {
  DayAvailabilitiesToSections: [dayAvailabilitiesToSectionsSchema],
});
export const dayAvailabilityListSchema = [dayAvailabilitySchema] as const;
