import type {DateKey} from '@/core/dates';
import {entity} from '@/core/normalise';

/** A manager's note on one day of a section's schedule. */
export interface Note {
  id: string;
  /** The service leaves it out, so it is added to what it sends. */
  sectionId: string;
  date: DateKey;
  title: string;
  description?: string | null;
}

export const noteSchemaKey = 'Notes';
export const noteSchema = entity(noteSchemaKey);
