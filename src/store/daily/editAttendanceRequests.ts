import {entitySlice, mergeFields, when, type ListState} from '@/core/entitySlice';
import {editAttendanceRequestsSchemaKey, type EditAttendanceRequest} from '@/model/editAttendanceRequest';
import {fetchClockableShiftSlot} from '@/store/schedule/shifts/shiftSlotActions';
import {fetchEarsFamily, submitEditAttendanceRequestFamily, updatePendingEARFamily} from './editAttendanceActions';

interface EditAttendanceState extends ListState<EditAttendanceRequest> {
  /** The id of the last list request. The reply to an earlier one is dropped, since it is of other days. */
  readonly awaited: string;
}

export const editAttendanceRequests = entitySlice<EditAttendanceRequest, EditAttendanceState>(
  editAttendanceRequestsSchemaKey,
  {
    initial: {awaited: ''},
    replace: [fetchClockableShiftSlot.success],
    on: [
      when(fetchEarsFamily.pending, (_state, {meta}) => ({awaited: meta.requestId})),
      when(fetchEarsFamily.fulfilled, (state, {payload, meta}) =>
        meta.requestId === state.awaited ? {list: payload} : state,
      ),
      when(submitEditAttendanceRequestFamily.fulfilled, (state, {payload}) => mergeFields(state, payload || undefined)),
      when(updatePendingEARFamily.fulfilled, (state, {payload}) =>
        payload && state.list[payload.id] ? mergeFields(state, payload) : state,
      ),
    ],
  },
);
