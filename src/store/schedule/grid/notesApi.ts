import type {Moment} from 'moment';
import {api} from '@/core/api';
import {getDateKey} from '@/core/dates';
import {normalise} from '@/core/normalise';
import {noteSchema, type Note} from '@/model/note';

export const notesApi = {
  list: async (from: Moment, to: Moment, sectionId: string) => {
    const params = {from: getDateKey(from), to: getDateKey(to), sectionId};
    const {data} = await api.get<readonly Omit<Note, 'sectionId'>[]>('/v2/notes', {params});
    return normalise(
      data.map((note): Note => ({...note, sectionId})),
      [noteSchema],
    );
  },
};
