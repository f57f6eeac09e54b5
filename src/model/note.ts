import type {DateKey} from '@/core/dates';
import {entity} from '@/core/normalise';

/** What a manager noted on a day of a section's schedule. */
export interface Note {
  id: string;
  date: DateKey;
  title: string;
  description?: string | null;
}

export const noteSchemaKey = 'Notes';
export const noteSchema = entity(noteSchemaKey);
