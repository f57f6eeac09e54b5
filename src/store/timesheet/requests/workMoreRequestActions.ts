import {createAsyncAction} from '@/core/asyncAction';
import type {DateKey} from '@/core/dates';
import type {Entities} from '@/core/entitySlice';
import type {WorkMoreRequest, WorkMoreRequestStatus} from '@/model/workMoreRequest';

interface PendingQuery {
  startDate?: DateKey;
  endDate?: DateKey;
  userId?: string;
  status?: WorkMoreRequestStatus;
}

export const fetchPendingWorkMoreRequests = createAsyncAction<PendingQuery, readonly WorkMoreRequest[]>(
  'Fetch Pending Org Work More Requests',
);
export const approveWorkMoreRequest = createAsyncAction<{workMoreRequestId: string; timeOutOverride: string}, Entities>(
  'Approve Work More Requests',
);
/** Takes the request's id. */
export const rejectWorkMoreRequest = createAsyncAction<string, Entities>('Reject Work More Requests');
