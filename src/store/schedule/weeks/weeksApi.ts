import type {Moment} from 'moment';
import {api} from '@/core/api';
import {getDateKey, type DateKey} from '@/core/dates';
import {normalise} from '@/core/normalise';
import {specialRateDatesSchema} from '@/model/specialRate';
import {weekListSchema, weekSchema, type WeekStatus} from '@/model/week';
import type {WeekCreation} from '../actions';

const week = async (call: Promise<{data: unknown}>) => normalise((await call).data, weekSchema);

export const weeksApi = {
  showV3: async (sectionId: string, start: Moment, end: Moment) => {
    const params = {start: getDateKey(start), end: getDateKey(end)};
    return normalise((await api.get(`/v3/weeks/${sectionId}`, {params})).data, weekListSchema);
  },
  show: (weekId: string) => week(api.get(`/v2/weeks/${weekId}`)),
  /** Returns one page of weeks, and where the next one begins: null at the end. */
  list: async (sectionId: string, from: DateKey, ascending: boolean) => {
    const {data} = await api.get<{data: unknown; next?: string | null}>('/v2/weeks', {
      params: {ascending, from, sectionId},
    });
    return {entities: normalise(data.data, weekListSchema), next: data.next || null};
  },
  destroy: (weekId: string) => api.remove(`/v2/weeks/${weekId}`),
  create: (creation: WeekCreation) => week(api.post('/v2/weeks', creation)),
  publish: (weekId: string, body: {status: WeekStatus}) => week(api.post(`/v2/weeks/publish/${weekId}`, body)),
  unpublish: (weekId: string) => week(api.post(`/weeks/unpublish/${weekId}`)),
};

export const specialRateDatesApi = {
  list: async () => normalise((await api.get('/v2/special-rate-dates')).data, specialRateDatesSchema),
};
