import type {DateKey} from '../../core/dates';
import {entitySlice} from '../../core/entitySlice';
import {fetchNotes} from '../../schedule/state/actions';
import {noteSchemaKey} from '../schemas';

/** What a manager noted on a day of a section's schedule. */
export interface Note {
  id: string;
  date: DateKey;
  title: string;
  description?: string | null;
}

/** Those of the week and section that were fetched last. */
export const notes = entitySlice<Note>(noteSchemaKey, {replace: [fetchNotes.success]});
