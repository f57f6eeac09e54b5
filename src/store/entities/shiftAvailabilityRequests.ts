import {entitySlice, type ListState} from '../../core/entitySlice';
import {
  bulkCreateRequests,
  createAlertRequest,
  fetchShiftRequest,
  showWeek,
  showWeekV3,
  updateShift,
} from '../../schedule/state/actions';
import type {RequestAvailability, RequestType} from '../constants';
import {requestsSchemaKey} from '../schemas';

/** A manager's request that a part-timer take a shift, with the answer. */
export interface ShiftAvailabilityRequest {
  id: string;
  shiftId: string;
  userId?: string;
  type: RequestType;
  availability: RequestAvailability;
  /** When it was answered last. */
  updatedAt?: string;
}

interface ShiftAvailabilityRequestsState extends ListState<ShiftAvailabilityRequest> {
  readonly isUpdating: boolean;
}

const calls = [bulkCreateRequests, fetchShiftRequest, createAlertRequest];

export const ShiftAvailabilityRequests = entitySlice<ShiftAvailabilityRequest, ShiftAvailabilityRequestsState>(
  requestsSchemaKey,
  {
    initial: {isUpdating: false},
    merge: [...calls.map(({success}) => success), showWeek.success, showWeekV3.success, updateShift.success],
    busy: {isUpdating: calls},
  },
);
