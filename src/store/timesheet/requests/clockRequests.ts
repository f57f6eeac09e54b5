import {
  entitySlice,
  mergeRecords,
  receivedRecords,
  toEach,
  type ListState,
  type ReceivedAction,
  type Records,
} from '@/core/entitySlice';
import {clockRequestsSchemaKey, type ClockRequest} from '@/model/clockRequest';
import {
  breakInBreakOut,
  clockInClockOut,
  prepareCicoState,
  type ClockFailure,
  type ClockRequestPayload,
} from '@/store/cico/actions';
import {CicoActionTypes, isSchedBreakRecord, type CicoActionType} from '@/store/cico/actionTypes';
import * as actions from './clockRequestActions';

interface ClockRequestsState extends ListState<ClockRequest> {
  readonly isFetching: boolean;
  readonly isRejecting: boolean;
  readonly isApproving: boolean;
  /** An automatically approved clock-in is under way; `isCreated` and `clockError` tell how the last one ended. */
  readonly isClocking: boolean;
  readonly isCreated: boolean;
  readonly clockError: string | null;
  readonly days: actions.FetchedClockRequests['day'];
}

const takeRecords = (state: ClockRequestsState, action: ReceivedAction) =>
  mergeRecords(state, receivedRecords<ClockRequest>(action, clockRequestsSchemaKey));

const takeFetched = (state: ClockRequestsState, {payload}: ReceivedAction<actions.FetchedClockRequests>) => {
  const kept = Object.entries(state.list).filter(([id]) => !payload.outdated.includes(id));
  return {
    ...state,
    list: {...Object.fromEntries(kept), ...payload.clockRequests},
    days: {...state.days, ...payload.day},
  };
};

/** A decision's reply holds the one record, under a name of its own. */
const takeDecided = (state: ClockRequestsState, {payload}: ReceivedAction<Record<string, Records<ClockRequest>>>) =>
  mergeRecords(state, Object.values(payload)[0]);

const forgetOutcome = (state: ClockRequestsState): ClockRequestsState => ({
  ...state,
  isCreated: false,
  clockError: null,
});

export const clockRequests = entitySlice<ClockRequest, ClockRequestsState>(clockRequestsSchemaKey, {
  initial: {
    isFetching: false,
    isRejecting: false,
    isApproving: false,
    isClocking: false,
    isCreated: false,
    clockError: null,
    days: {},
  },
  merge: [actions.listOrgByTimeRange.success],
  busy: {
    isFetching: [actions.fetchClockRequests, actions.fetchClockRequestsRange, actions.listOrgByTimeRange],
    isRejecting: [actions.rejectClockRequest],
    isApproving: [actions.approveWithAttachClockRequest, actions.approveAndCreateClockRequest],
  },
  on: {
    ...toEach([actions.fetchClockRequests.success, actions.fetchClockRequestsRange.success], takeFetched),
    ...toEach(
      [
        actions.rejectClockRequest.success,
        actions.approveWithAttachClockRequest.success,
        actions.approveAndCreateClockRequest.success,
      ],
      takeDecided,
    ),
    ...toEach([prepareCicoState, actions.resetClockRequestCreated], forgetOutcome),
    [clockInClockOut.request.type]: (state, {payload}: ReceivedAction<ClockRequestPayload>) =>
      payload.cicoActionType === CicoActionTypes.AUTO_APPROVED_CLOCK_IN
        ? {...state, isClocking: true, clockError: null}
        : state,
    [clockInClockOut.success.type]: (state, action: ReceivedAction) =>
      state.isClocking ? {...takeRecords(state, action), isClocking: false, isCreated: true} : state,
    [clockInClockOut.failure.type]: (state, {payload}: ReceivedAction<ClockFailure>) =>
      state.isClocking ? {...state, isClocking: false, clockError: payload.message} : state,
    // the breaks of a scheduled slot belong to its shift record
    [breakInBreakOut.success.type]: (state, action: ReceivedAction<{cicoActionType: CicoActionType}>) =>
      isSchedBreakRecord(action.payload.cicoActionType) ? state : takeRecords(state, action),
  },
});
