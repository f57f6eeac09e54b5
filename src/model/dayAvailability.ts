import type {DateKey, IsoTime} from '@/core/dates';
import {entity} from '@/core/normalise';

/** An employee offers to work on a day: between which times, and in which sections. */
export interface DayAvailability {
  id: string;
  userId?: string;
  availabilityDate: DateKey;
  /** The start and the end. */
  availabilityRange: readonly [IsoTime, IsoTime];
  DayAvailabilitiesToSections?: readonly string[];
}

export const dayAvailabilitiesSchemaKey = 'DayAvailabilities';
export const dayAvailabilitiesToSectionsSchemaKey = 'DayAvailabilitiesToSections';
export const dayAvailabilitiesToSectionsSchema = entity(dayAvailabilitiesToSectionsSchemaKey);
export const dayAvailabilitySchema = entity(dayAvailabilitiesSchemaKey, {
  DayAvailabilitiesToSections: [dayAvailabilitiesToSectionsSchema],
});
export const dayAvailabilityListSchema = [dayAvailabilitySchema] as const;
