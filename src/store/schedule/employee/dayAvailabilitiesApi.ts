import {api} from '@/core/api';
import {normalise} from '@/core/normalise';
import {dayAvailabilityListSchema, dayAvailabilitySchema} from '@/model/dayAvailability';
import type {AvailabilityChanges, AvailabilityQuery, NewAvailability} from '../actions';

export const dayAvailabilitiesApi = {
  /** Lists the user's own availabilities, or those of a section's staff. */
  list: async (query: AvailabilityQuery) =>
    normalise((await api.get('/day-availabilities', {params: query})).data, dayAvailabilityListSchema),
  create: async (availability: NewAvailability) =>
    normalise((await api.post('/day-availabilities', availability)).data, dayAvailabilityListSchema),
  edit: async (id: string, changes: AvailabilityChanges) =>
    normalise(
      (await api.put(`/day-availabilities/edit/${id}`, changes, {repeatable: true})).data,
      dayAvailabilitySchema,
    ),
  destroy: (id: string) => api.remove(`/day-availabilities/destroy/${id}`),
};
