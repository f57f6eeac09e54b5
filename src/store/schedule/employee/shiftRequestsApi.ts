import {api} from '@/core/api';
import {normalise} from '@/core/normalise';
import {REQUEST_AVAILABILITY, requestSchema, type OwnShiftRequest, type RequestType} from '@/model/shiftRequest';
import type {ShiftRequestAnswer} from './requests';

/** That part-timers take shifts. */
export const shiftRequestsApi = {
  /** What the signed-in employee is asked. */
  list: async () => (await api.get<readonly OwnShiftRequest[]>('/requests')).data,
  /** Gives the requests as the service holds them now. */
  bulkUpdate: async (requests: readonly ShiftRequestAnswer[]) =>
    (await api.patch<readonly OwnShiftRequest[]>('/requests', {requests})).data,
  create: async (userId: string, shiftId: string, type: RequestType) => {
    const request = {userId, shiftId, type, availability: REQUEST_AVAILABILITY.UNRESPONDED};
    return normalise((await api.post('/requests', request)).data, requestSchema);
  },
  /** Asks all part-timers for the shifts of a week, and gives the requests that this has added. */
  bulkCreate: async (weekId: string) =>
    normalise((await api.post('/requests/bulkCreate', {weekId})).data, [requestSchema]),
  /** All that anybody is asked for one shift. */
  shift: async (shiftId: string) => normalise((await api.get(`/requests/${shiftId}`)).data, [requestSchema]),
};
