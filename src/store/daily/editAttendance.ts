import {createAsyncThunk} from '@reduxjs/toolkit';
import {getThunkErrorHandler} from '@/core/asyncAction';
import {messageOf} from '@/core/callService';
import {entitySlice, mergeFields, type ListState, type ReceivedAction, type Records} from '@/core/entitySlice';
import {isCancelled} from '@/core/sessionScope';
import {showToast} from '@/core/toast';
import {editAttendanceRequestsSchemaKey, type EditAttendanceRequest} from '@/model/editAttendanceRequest';
import {fetchClockableShiftSlot} from '@/store/schedule/shifts/shiftSlotActions';
import {editAttendanceRequests as endpoints} from './editAttendanceApi';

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

export const submitEditAttendanceRequest = operation('submit', endpoints.submit);
export const updatePendingEAR = operation('update', endpoints.update);
/** Lists the requests of some days, in place of all that are held. */
export const fetchEars = operation('list', endpoints.list);

interface EditAttendanceState extends ListState<EditAttendanceRequest> {
  /** The list that was asked for last: an earlier one that arrives later is of other days. */
  readonly awaited: string;
}
type Reply<Payload> = ReceivedAction<Payload, {requestId: string}>;

export const editAttendanceRequests = entitySlice<EditAttendanceRequest, EditAttendanceState>(
  editAttendanceRequestsSchemaKey,
  {
    initial: {awaited: ''},
    replace: [fetchClockableShiftSlot.success],
    on: {
      [fetchEars.pending.type]: (state, {meta}: Reply<undefined>) => ({...state, awaited: meta?.requestId ?? ''}),
      [fetchEars.fulfilled.type]: (state, {payload, meta}: Reply<Records<EditAttendanceRequest>>) =>
        meta?.requestId === state.awaited ? {...state, list: payload} : state,
      [submitEditAttendanceRequest.fulfilled.type]: (state, {payload}: Reply<EditAttendanceRequest | undefined>) =>
        mergeFields(state, payload || undefined),
      [updatePendingEAR.fulfilled.type]: (state, {payload}: Reply<EditAttendanceRequest | undefined>) =>
        payload && state.list[payload.id] ? mergeFields(state, payload) : state,
    },
  },
);
