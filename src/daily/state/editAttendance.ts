import {createAsyncThunk} from '@reduxjs/toolkit';
import {createCachedSelector} from 're-reselect';
import {createSelector} from 'reselect';
import type {RootState} from '../../app/rootReducer';
import {getErrorMsg} from '../../core/apiError';
import {getThunkErrorHandler} from '../../core/asyncAction';
import {entitySlice, mergeFields, type ListState, type ReceivedAction, type Records} from '../../core/entitySlice';
import {pSltShiftRecordId} from '../../core/propSelectors';
import {isCancelled} from '../../core/sessionScope';
import {showToast} from '../../core/toast';
import {keyBy} from '../../core/values';
import {fetchClockableShiftSlot} from '../../store/actions';
import {EditAttendanceRequestStatuses, type EditAttendanceRequestStatus} from '../../store/enums';
import {editAttendanceRequestsSchemaKey} from '../../store/schemas';
import {editAttendanceRequests as endpoints} from '../endpoints/editAttendance';

/** An employee asks for other times on the record of a shift; a manager decides. Times are ISO texts in UTC. */
export interface EditAttendanceRequest {
  id: string;
  shiftRecordId: string;
  userId: string;
  clockInTime: string;
  clockOutTime?: string | null;
  remarks?: string | null;
  status: EditAttendanceRequestStatus;
  approvedBy?: string | null;
  approvedAt?: string | null;
  rejectedBy?: string | null;
  rejectedAt?: string | null;
  createdAt: string;
}

/** A call whose failure is told to the user. */
const operation = <Argument, Result>(name: string, call: (argument: Argument) => Promise<Result>) =>
  createAsyncThunk<Result, Argument>(
    `editAttendanceRequests/${name}`,
    getThunkErrorHandler(async (argument: Argument) => {
      try {
        return await call(argument);
      } catch (error) {
        if (!isCancelled(error)) showToast(getErrorMsg(error) ?? 'ERROR');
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

export const sltEditTimeRequestState = ({entities}: RootState) => entities.editAttendanceRequests;
export const sltAllEditAttendanceRequests = createSelector([sltEditTimeRequestState], ({list}) => Object.values(list));
export const sltEditAttendanceRequestById = (state: RootState, id: string): EditAttendanceRequest | undefined =>
  sltEditTimeRequestState(state).list[id];
export const sltEARsByShiftRecordId = createCachedSelector(
  [sltAllEditAttendanceRequests, pSltShiftRecordId],
  (requests, id) => requests.filter(({shiftRecordId}) => shiftRecordId === id),
)(pSltShiftRecordId);

const isPending = ({status}: EditAttendanceRequest) => status === EditAttendanceRequestStatuses.PENDING;
export const sltPendingOwnEARbyShiftRecordId = (state: RootState, properties: {shiftRecordId: string}) =>
  sltEARsByShiftRecordId(state, properties).find(isPending);
export const sltPendingEARDictbyShiftRecordId = createSelector([sltAllEditAttendanceRequests], requests =>
  keyBy(requests.filter(isPending), ({shiftRecordId}) => shiftRecordId),
);
