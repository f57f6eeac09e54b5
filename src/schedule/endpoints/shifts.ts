/*
 * Fetches one user's shifts and normalises them as an array; a failed call rejects to the caller.
 */
import {api} from '../../core/api';
import {normalise} from '../../core/normalise';
import {shiftWithWeekSchema} from '../../store/schemas';

export const shifts = {
  /** Somebody's published shifts, with their weeks. */
  listForUser: async (userId: string) =>
    normalise((await api.get('/v2/shifts', {params: {userId}})).data, [shiftWithWeekSchema]),
};
