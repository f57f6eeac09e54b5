import {combineEpics} from 'redux-observable';
import {filter, map} from 'rxjs';
import {track} from '../../core/analytics';
import {receivedRecords, type ReceivedAction} from '../../core/entitySlice';
import {requestFlow, type AppEpic} from '../../core/requestFlow';
import {toastFailures} from '../../core/toastFailures';
import {firstValue} from '../../core/values';
import {sltOrgAndSectionProperties} from '../../profile/state/selectors';
import type {DayAvailability} from '../../store/entities/dayAvailabilities';
import {fetchShiftAvailabilityRequests, updateShiftAvailabilityRequests} from '../../store/requests';
import {dayAvailabilitiesSchemaKey} from '../../store/schemas';
import {tracker} from '../../store/trackers';
import {createDayAvailability, editDayAvailability} from './actions';
import {mondayOf} from './batches';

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

const trackDayAvailabilityCreatedAndEdited = combineEpics(
  ...[createDayAvailability, editDayAvailability].map(({success}) =>
    tracker(success.match, (action, state) => {
      const first = firstValue(receivedRecords<DayAvailability>(action as ReceivedAction, dayAvailabilitiesSchemaKey));
      track('Day Availabilities Edited', {
        weekStart: first && mondayOf(first.availabilityDate),
        ...sltOrgAndSectionProperties(state),
      });
    }),
  ),
);

export const employeeScheduleEpics = combineEpics(
  fetchShiftAvailiabilityRequestsFlow,
  updateShiftAvailiabilityRequestsFlow,
  toastFailures(updateShiftAvailabilityRequests),
  refreshOnUpdateShiftAvailiabilityErrorFlow,
  trackDayAvailabilityCreatedAndEdited,
);
