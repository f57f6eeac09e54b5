import {entitySlice, receivedRecords, type ListState, type ReceivedAction} from '@/core/entitySlice';
import {workMoreRequestsSchemaKey, type WorkMoreRequest} from '@/model/workMoreRequest';
import {fetchClockableShiftSlot, showShiftSlotRequest} from '@/store/schedule/shifts/shiftSlotActions';
import {fetchOrgWorkMoreRequests} from '../actions';
import {approveWorkMoreRequest, rejectWorkMoreRequest} from './workMoreRequestActions';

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
