import {
  entitySlice,
  filterRecords,
  mergeRecords,
  receivedRecords,
  when,
  type Entities,
  type ListState,
} from '@/core/entitySlice';
import {keepSame} from '@/core/keepSame';
import {clockRequestsSchemaKey, type ClockRequest} from '@/model/clockRequest';
import {breakInBreakOut, clockInClockOut, prepareCicoState} from '@/store/cico/actions';
import {CicoActionTypes, isSchedBreakRecord} from '@/store/cico/cicoActionTypes';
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

const takeRecords = (state: ClockRequestsState, reply: Entities) =>
  mergeRecords(state, receivedRecords<ClockRequest>(reply, clockRequestsSchemaKey));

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
    isFetching: [actions.fetchClockRequestsFamily, actions.fetchClockRequestsRange, actions.listOrgByTimeRange],
    isRejecting: [actions.rejectClockRequest],
    isApproving: [actions.approveWithAttachClockRequestFamily, actions.approveAndCreateClockRequestFamily],
  },
  on: [
    when([actions.fetchClockRequestsFamily.success, actions.fetchClockRequestsRange.success], (state, {payload}) => {
      const list = filterRecords(state.list, ({id}) => !payload.outdated.includes(id));
      const days = keepSame(state.days, {...state.days, ...payload.day});
      return {...mergeRecords({...state, list}, payload.clockRequests), days};
    }),
    // a decision's reply holds the one record, under a name of its own
    when(
      [
        actions.rejectClockRequest.success,
        actions.approveWithAttachClockRequestFamily.success,
        actions.approveAndCreateClockRequestFamily.success,
      ],
      (state, {payload}) => mergeRecords(state, Object.values(payload)[0]),
    ),
    when([prepareCicoState, actions.resetClockRequestCreated], () => ({
      isCreated: false,
      clockError: null,
    })),
    when(clockInClockOut.request, (state, {payload}) =>
      payload.cicoActionType === CicoActionTypes.AUTO_APPROVED_CLOCK_IN ? {isClocking: true, clockError: null} : state,
    ),
    when(clockInClockOut.success, (state, {payload}) =>
      state.isClocking ? {...takeRecords(state, payload), isClocking: false, isCreated: true} : state,
    ),
    when(clockInClockOut.failure, (state, {payload}) =>
      state.isClocking ? {isClocking: false, clockError: payload.message} : state,
    ),
    // the breaks of a scheduled slot belong to its shift record
    when(breakInBreakOut.success, (state, {payload}) =>
      isSchedBreakRecord(payload.cicoActionType) ? state : takeRecords(state, payload),
    ),
  ],
});
