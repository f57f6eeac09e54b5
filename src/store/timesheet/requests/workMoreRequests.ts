import {entitySlice, receivedRecords, when} from '@/core/entitySlice';
import {workMoreRequestsSchemaKey, type WorkMoreRequest} from '@/model/workMoreRequest';
import {fetchClockableShiftSlot, showShiftSlotRequest} from '@/store/schedule/shifts/shiftSlotActions';
import {fetchOrgWorkMoreRequests} from '../actions';
import {approveWorkMoreRequest, rejectWorkMoreRequest} from './workMoreRequestActions';

export const workMoreRequests = entitySlice<WorkMoreRequest>(workMoreRequestsSchemaKey, {
  merge: [showShiftSlotRequest.success, approveWorkMoreRequest.success, rejectWorkMoreRequest.success],
  on: [
    // a reply names all requests of the shift records that it mentions: their earlier ones are gone
    when([fetchClockableShiftSlot.success, fetchOrgWorkMoreRequests.success], (state, {payload}) => {
      const received = receivedRecords<WorkMoreRequest>(payload, workMoreRequestsSchemaKey) ?? {};
      const mentioned = new Set(Object.values(received).map(({shiftRecordId}) => shiftRecordId));
      const others = Object.entries(state.list).filter(([, {shiftRecordId}]) => !mentioned.has(shiftRecordId));
      return {list: {...Object.fromEntries(others), ...received}};
    }),
  ],
});
