import {combineEpics} from 'redux-observable';
import {createSelector} from 'reselect';
import {keyBy} from '@/core/values';
import {requestFlow} from '@/store/requestFlow';
import type {RootState} from '@/store/rootReducer';
import {sltCurrentSectionId} from '@/store/sections/sectionSelectors';
import {fetchNotes} from '../actions';
import {sltScheduleWeek} from './viewedWeek';

/** Loads the notes on the days of the viewed week. */
const fetchNotesFlow = requestFlow(fetchNotes, 'newestOnly', ({notes}, _request, state) => {
  const {start, end} = sltScheduleWeek(state);
  return notes.list(start, end, sltCurrentSectionId(state));
});
export const notesEpics = combineEpics(fetchNotesFlow);

const sltNotes = ({entities}: RootState) => entities.notes.list;
/** The notes of the current section. Those that were loaded last may still be another section's. */
export const sltNotesByDate = createSelector([sltNotes, sltCurrentSectionId], (notes, currentSectionId) =>
  keyBy(
    Object.values(notes).filter(({sectionId}) => sectionId === currentSectionId),
    ({date}) => date,
  ),
);
