import type {Action} from 'redux';
import {createAsyncAction} from '@/core/asyncAction';
import type {OwnShiftRequest} from '@/model/shiftRequest';

// The requests that managers have sent to the signed-in user, and the user's answers.

export type ShiftRequestAnswer = Pick<OwnShiftRequest, 'id' | 'availability'>;
interface Answers {
  requests: readonly ShiftRequestAnswer[];
  /** Makes the screen forget its unsent answers. */
  clearChangedRequestMap: () => void;
}

export const fetchShiftAvailabilityRequests = createAsyncAction<void, readonly OwnShiftRequest[]>(
  'Fetch Employee Shift Availability Requests',
);
export const updateShiftAvailabilityRequests = createAsyncAction<Answers, readonly OwnShiftRequest[]>(
  'Bulk Update Employee Shift Availability Requests',
);

interface RequestsState {
  readonly loading: boolean;
  /** The error of the last request, if it has failed. */
  readonly error?: unknown;
  readonly requests: readonly OwnShiftRequest[];
}

export const requests = (state: RequestsState = {loading: false, requests: []}, action: Action): RequestsState => {
  for (const {request, failure} of [fetchShiftAvailabilityRequests, updateShiftAvailabilityRequests]) {
    if (request.match(action)) return {...state, loading: true, error: undefined};
    if (failure.match(action)) return {...state, loading: false, error: action.payload};
  }
  if (fetchShiftAvailabilityRequests.success.match(action)) {
    return {loading: false, requests: action.payload};
  }
  if (updateShiftAvailabilityRequests.success.match(action)) {
    const updated = new Set(action.payload.map(({id}) => id));
    const others = state.requests.filter(({id}) => !updated.has(id));
    return {loading: false, requests: [...action.payload, ...others]};
  }
  return state;
};
