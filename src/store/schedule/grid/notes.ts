import {entitySlice} from '@/core/entitySlice';
import {noteSchemaKey, type Note} from '@/model/note';
import {fetchNotes} from '../actions';

/** The notes of the week and section that were loaded last. */
export const notes = entitySlice<Note>(noteSchemaKey, {replace: [fetchNotes.success]});
