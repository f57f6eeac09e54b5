import {entitySlice, type ListState} from '@/core/entitySlice';
import {requestsSchemaKey, type ShiftAvailabilityRequest} from '@/model/shiftRequest';
import {
  bulkCreateRequests,
  createAlertRequest,
  fetchShiftRequest,
  showWeekFamily,
  showWeekV3,
  updateShiftFamily,
} from '../actions';

/**
 * The state of the requests that managers send. The requests that the user has received lie in `employee/requests.ts`.
 */
interface ShiftAvailabilityRequestsState extends ListState<ShiftAvailabilityRequest> {
  readonly isUpdating: boolean;
}

const calls = [bulkCreateRequests, fetchShiftRequest, createAlertRequest];

export const ShiftAvailabilityRequests = entitySlice<ShiftAvailabilityRequest, ShiftAvailabilityRequestsState>(
  requestsSchemaKey,
  {
    initial: {isUpdating: false},
    merge: [
      ...calls.map(({success}) => success),
      showWeekFamily.success,
      showWeekV3.success,
      updateShiftFamily.success,
    ],
    busy: {isUpdating: calls},
  },
);
