import {api} from '@/core/api';
import {normalise} from '@/core/normalise';
import {REQUEST_AVAILABILITY, requestSchema, type OwnShiftRequest, type RequestType} from '@/model/shiftRequest';
import type {ShiftRequestAnswer} from './requests';

/** Calls for the requests that ask part-timers to take shifts. */
export const shiftRequestsApi = {
  /** Lists the requests to the signed-in employee. */
  list: async () => (await api.get<readonly OwnShiftRequest[]>('/requests')).data,
  /** Sends the employee's answers. Returns the changed requests. */
  bulkUpdate: async (requests: readonly ShiftRequestAnswer[]) =>
    (await api.patch<readonly OwnShiftRequest[]>('/requests', {requests})).data,
  create: async (userId: string, shiftId: string, type: RequestType) => {
    const request = {userId, shiftId, type, availability: REQUEST_AVAILABILITY.UNRESPONDED};
    return normalise((await api.post('/requests', request)).data, requestSchema);
  },
  /** Asks all part-timers for the shifts of a week. Returns the new requests. */
  bulkCreate: async (weekId: string) =>
    normalise((await api.post('/requests/bulkCreate', {weekId})).data, [requestSchema]),
  /** Lists all requests for one shift. */
  shift: async (shiftId: string) => normalise((await api.get(`/requests/${shiftId}`)).data, [requestSchema]),
};
