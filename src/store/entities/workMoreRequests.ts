import {entitySlice, receivedRecords, type ListState, type ReceivedAction} from '../../core/entitySlice';
import {fetchOrgWorkMoreRequests} from '../../timesheet/state/actions';
import {approveWorkMoreRequest, rejectWorkMoreRequest} from '../../timesheet/state/workMoreRequestActions';
import type {WorkMoreRequestStatus} from '../enums';
import {workMoreRequestsSchemaKey} from '../schemas';
import {fetchClockableShiftSlot, showShiftSlotRequest} from '../shiftSlotActions';

/** An employee's request to work past the end of a shift. */
export interface WorkMoreRequest {
  id: string;
  shiftRecordId: string;
  userId?: string;
  status: WorkMoreRequestStatus;
  reason?: string | null;
  /** Until when the employee worked. */
  time?: string | null;
  approverId?: string | null;
  approvedAt?: string | null;
  rejectedBy?: string | null;
  rejectedAt?: string | null;
  /** The clock-out that counts once the request is approved. */
  clockOutId?: string | null;
  createdAt?: string;
}

/** A reply names all requests of the shift records that it mentions: their earlier ones are gone. */
const replaceByShiftRecord = (state: ListState<WorkMoreRequest>, action: ReceivedAction) => {
  const received = receivedRecords<WorkMoreRequest>(action, workMoreRequestsSchemaKey) ?? {};
  const mentioned = new Set(Object.values(received).map(({shiftRecordId}) => shiftRecordId));
  const others = Object.entries(state.list).filter(([, {shiftRecordId}]) => !mentioned.has(shiftRecordId));
  return {...state, list: {...Object.fromEntries(others), ...received}};
};

export const workMoreRequests = entitySlice<WorkMoreRequest>(workMoreRequestsSchemaKey, {
  merge: [showShiftSlotRequest.success, approveWorkMoreRequest.success, rejectWorkMoreRequest.success],
  on: {
    [fetchClockableShiftSlot.success.type]: replaceByShiftRecord,
    [fetchOrgWorkMoreRequests.success.type]: replaceByShiftRecord,
  },
});
