/*
 * Makes the HTTP calls for day availabilities and normalises the answers with the store's schemas.
 * Nothing is caught here, so a failed call rejects and the caller has to deal with it.
 */
import {api} from '../../core/api';
import {normalise} from '../../core/normalise';
import {dayAvailabilityListSchema, dayAvailabilitySchema} from '../../store/schemas';
import type {AvailabilityChanges, AvailabilityQuery, NewAvailability} from '../state/actions';

export const dayAvailabilityApi = {
  /** The own ones, or those of a section's staff. */
  list: async (query: AvailabilityQuery) =>
    normalise((await api.get('/day-availabilities', {params: query})).data, dayAvailabilityListSchema),
  // The answer is read as a list, as one creation may yield several entries.
  create: async (availability: NewAvailability) =>
    normalise((await api.post('/day-availabilities', availability)).data, dayAvailabilityListSchema),
  // Unlike the two above, this expects a single entry in the answer.
  edit: async (id: string, changes: AvailabilityChanges) =>
    normalise(
      (await api.put(`/day-availabilities/edit/${id}`, changes, {repeatable: true})).data,
      dayAvailabilitySchema,
    ),
  destroy: async (id: string) => void (await api.delete(`/day-availabilities/destroy/${id}`)),
};
