import type {Action} from 'redux';
import {createAsyncAction} from '../../core/asyncAction';
import type {DateKey} from '../../core/dates';
import type {RequestAvailability, RequestType} from '../../store/constants';

/** A request to the signed-in employee to take a shift, as the service nests it. */
export interface OwnShiftRequest {
  id: string;
  type: RequestType;
  availability: RequestAvailability;
  sectionId: string;
  Shift: {
    id?: string;
    timeStart: string;
    timeEnd: string;
    /** In minutes. */
    breakTime?: number | null;
    name?: string | null;
    Week: {start: DateKey};
    /** An open seat has no user. */
    ShiftSlots?: readonly {userId?: string | null}[];
  };
}
export type ShiftRequestAnswer = Pick<OwnShiftRequest, 'id' | 'availability'>;
interface Answers {
  requests: readonly ShiftRequestAnswer[];
  /** The screen forgets its unsent answers. */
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
  /** What went wrong the last time. */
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
