import {entitySlice} from '@/core/entitySlice';
import {noteSchemaKey, type Note} from '@/model/note';
import {fetchNotes} from '../actions';

/** Those of the week and section that were fetched last. */
export const notes = entitySlice<Note>(noteSchemaKey, {replace: [fetchNotes.success]});
