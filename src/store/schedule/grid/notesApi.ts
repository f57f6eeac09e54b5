import type {Moment} from 'moment';
import {api} from '@/core/api';
import {getDateKey} from '@/core/dates';
import {normalise} from '@/core/normalise';
import {noteSchema} from '@/model/note';

export const notesApi = {
  list: async (from: Moment, to: Moment, sectionId: string) => {
    const params = {from: getDateKey(from), to: getDateKey(to), sectionId};
    return normalise((await api.get('/v2/notes', {params})).data, [noteSchema]);
  },
};
