import {createAsyncThunk} from '@reduxjs/toolkit';
import {messageOf} from '@/core/apiError';
import {getThunkErrorHandler} from '@/core/asyncAction';
import {entitySlice, mergeFields, when, type ListState} from '@/core/entitySlice';
import {isCancelled} from '@/core/sessionScope';
import {showToast} from '@/core/toast';
import {editAttendanceRequestsSchemaKey, type EditAttendanceRequest} from '@/model/editAttendanceRequest';
import {fetchClockableShiftSlot} from '@/store/schedule/shifts/shiftSlotActions';
import {editAttendanceApi} from './editAttendanceApi';

/** A call whose failure is told to the user. */
const operation = <Argument, Result>(name: string, call: (argument: Argument) => Promise<Result>) =>
  createAsyncThunk<Result, Argument>(
    `editAttendanceRequests/${name}`,
    getThunkErrorHandler(async (argument: Argument) => {
      try {
        return await call(argument);
      } catch (error) {
        if (!isCancelled(error)) showToast(messageOf(error));
        throw error;
      }
    }),
  );

export const submitEditAttendanceRequest = operation('submit', editAttendanceApi.submit);
export const updatePendingEAR = operation('update', editAttendanceApi.update);
/** Lists the requests of some days, in place of all that are held. */
export const fetchEars = operation('list', editAttendanceApi.list);

interface EditAttendanceState extends ListState<EditAttendanceRequest> {
  /** The list that was asked for last: an earlier one that arrives later is of other days. */
  readonly awaited: string;
}

export const editAttendanceRequests = entitySlice<EditAttendanceRequest, EditAttendanceState>(
  editAttendanceRequestsSchemaKey,
  {
    initial: {awaited: ''},
    replace: [fetchClockableShiftSlot.success],
    on: [
      when(fetchEars.pending, (_state, {meta}) => ({awaited: meta.requestId})),
      when(fetchEars.fulfilled, (state, {payload, meta}) =>
        meta.requestId === state.awaited ? {list: payload} : state,
      ),
      when(submitEditAttendanceRequest.fulfilled, (state, {payload}) => mergeFields(state, payload || undefined)),
      when(updatePendingEAR.fulfilled, (state, {payload}) =>
        payload && state.list[payload.id] ? mergeFields(state, payload) : state,
      ),
    ],
  },
);
