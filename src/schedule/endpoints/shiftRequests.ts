import {api} from '../../core/api';
import type {OwnShiftRequest, ShiftRequestAnswer} from '../../store/requests';

/** What managers ask the signed-in employee to take. */
export const shiftAvailiabilityRequests = {
  list: async () => (await api.get<readonly OwnShiftRequest[]>('/requests')).data,
  /** Gives the requests as the service holds them now. */
  bulkUpdate: async (requests: readonly ShiftRequestAnswer[]) =>
    (await api.patch<readonly OwnShiftRequest[]>('/requests', {requests})).data,
};
