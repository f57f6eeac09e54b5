import {combineEpics} from 'redux-observable';
import {filter, map} from 'rxjs';
import {requestFlow, type AppEpic} from '@/store/requestFlow';
import {toastFailures} from '@/store/toastFailures';
import {fetchShiftAvailabilityRequests, updateShiftAvailabilityRequests} from './requests';

const fetchShiftAvailiabilityRequestsFlow = requestFlow(
  fetchShiftAvailabilityRequests,
  'newestOnly',
  ({shiftAvailiabilityRequests}) => shiftAvailiabilityRequests.list(),
);
const updateShiftAvailiabilityRequestsFlow = requestFlow(
  updateShiftAvailabilityRequests,
  'inOrder',
  async ({shiftAvailiabilityRequests}, {requests, clearChangedRequestMap}) => {
    const updated = await shiftAvailiabilityRequests.bulkUpdate(requests);
    clearChangedRequestMap();
    return updated;
  },
);
/** Loads the requests again after an answer has failed: the shift may be deleted, or taken by somebody else. */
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
