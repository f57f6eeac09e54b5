import {combineEpics} from 'redux-observable';
import {filter, map} from 'rxjs';
import {requestFlow, type AppEpic} from '../../core/requestFlow';
import {toastFailures} from '../../core/toastFailures';
import {fetchShiftAvailabilityRequests, updateShiftAvailabilityRequests} from '../../store/requests';

export const fetchShiftAvailiabilityRequestsFlow = requestFlow(
  fetchShiftAvailabilityRequests,
  'newestOnly',
  ({shiftAvailiabilityRequests}) => shiftAvailiabilityRequests.list(),
);
export const updateShiftAvailiabilityRequestsFlow = requestFlow(
  updateShiftAvailabilityRequests,
  'inOrder',
  async ({shiftAvailiabilityRequests}, {requests, clearChangedRequestMap}) => {
    const updated = await shiftAvailiabilityRequests.bulkUpdate(requests);
    clearChangedRequestMap();
    return updated;
  },
);
/** A shift may be gone, or taken by somebody else. */
const refreshOnUpdateShiftAvailiabilityErrorFlow: AppEpic = action$ =>
  action$.pipe(
    filter(updateShiftAvailabilityRequests.failure.match),
    map(() => fetchShiftAvailabilityRequests.request()),
  );

export const employeeScheduleEpics = combineEpics(
  fetchShiftAvailiabilityRequestsFlow,
  updateShiftAvailiabilityRequestsFlow,
  toastFailures(updateShiftAvailabilityRequests),
  refreshOnUpdateShiftAvailiabilityErrorFlow,
);
