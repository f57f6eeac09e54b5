import {createAsyncThunk} from '@reduxjs/toolkit';
import type {Moment} from 'moment';
import {createCachedSelector} from 're-reselect';
import {createSelector} from 'reselect';
import type {RootState} from '../../app/rootReducer';
import type {Dispatch, GetState} from '../../app/store';
import {getThunkErrorHandler} from '../../core/asyncAction';
import {messageOf} from '../../core/callService';
import {getDateKey} from '../../core/dates';
import {entitySlice, mergeFields, type ListState, type ReceivedAction, type Records} from '../../core/entitySlice';
import {pSltShiftRecordId} from '../../core/propSelectors';
import {isCancelled} from '../../core/sessionScope';
import {showToast} from '../../core/toast';
import {keyBy} from '../../core/values';
import {EditAttendanceRequestStatuses, type EditAttendanceRequestStatus} from '../../store/enums';
import {editAttendanceRequestsSchemaKey} from '../../store/schemas';
import {makeOrgMomenttz} from '../../store/selectors/orgTime';
import {getShiftRecordOfShiftSlot} from '../../store/selectors/shiftRecords';
import {sltShiftSlotById} from '../../store/selectors/shiftSlots';
import {fetchClockableShiftSlot} from '../../store/shiftSlotActions';
import {editAttendanceRequests as endpoints, type AttendanceEdit} from '../endpoints/editAttendance';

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

/**
 * Asks for other times on the record of a shift, or changes what has been asked for. Resolves to whether the service
 * has it. After a failure the first request may have arrived all the same: it is changed, and not made twice.
 */
export const requestEdit =
  (shiftSlotId: string, edit: AttendanceEdit, hasFailed: boolean) => async (dispatch: Dispatch, getState: GetState) => {
    if (hasFailed) {
      const {timeStart} = sltShiftSlotById(getState(), {shiftSlotId});
      const day = getDateKey(makeOrgMomenttz(getState())(timeStart));
      const answer = await dispatch(fetchEars({startDate: day, endDate: day}));
      if (!fetchEars.fulfilled.match(answer)) return false;
    }
    const {id: shiftRecordId = ''} = getShiftRecordOfShiftSlot(getState(), {shiftSlotId}) ?? {};
    const pending = sltPendingOwnEARbyShiftRecordId(getState(), {shiftRecordId});
    const outcome = pending
      ? await dispatch(updatePendingEAR({id: pending.id, payload: edit}))
      : await dispatch(submitEditAttendanceRequest({shiftSlotId, ...edit}));
    return outcome.meta.requestStatus === 'fulfilled';
  };

/** A picked clock-in on the day on which it lies nearest to the shift, which may begin or end in another one. */
export const placeClockIn = (picked: Moment, start: Moment, end: Moment) => {
  const middle = start.clone().add(end.diff(start) / 2);
  return picked.clone().subtract(Math.round(picked.diff(middle, 'days', true)), 'days');
};
