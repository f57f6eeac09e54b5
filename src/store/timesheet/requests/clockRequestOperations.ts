import type {Moment} from 'moment';
import {callService} from '@/core/callService';
import {groupBy, keyBy} from '@/core/values';
import type {ClockRequest, ClockRequestStatus} from '@/model/clockRequest';
import {sltCurrOrgId, sltCurrUserId} from '@/store/auth/selectors';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import type {RootState} from '@/store/rootReducer';
import {fetchShifts} from '@/store/schedule/actions';
import type {Dispatch, GetState} from '@/store/storeAccess';
import * as actions from './clockRequestActions';
import {clockRequestsApi} from './clockRequestsApi';
import {getClockInDay, getClockRequests, isOpen, isOwn} from './clockRequestSelectors';

const indexByDate = (requests: readonly ClockRequest[], state: RootState) => {
  const momenttz = makeOrgMomenttz(state);
  const days = groupBy(requests, request => getClockInDay(request, momenttz));
  return Object.fromEntries(Object.entries(days).map(([day, ofDay]) => [day, ofDay.map(({id}) => id)]));
};

/**
 * Loads requests, and finds the stored ones that are out of date. `isCovered` tells whether the answer should name a
 * stored request: if it doesn't, somebody else has decided or ended that request. A request that has changed in the store
 * during the call is newer than the answer, and stays.
 */
const load =
  (
    family: typeof actions.fetchClockRequestsFamily,
    list: (state: RootState) => Promise<readonly ClockRequest[]>,
    isCovered: (request: ClockRequest, state: RootState) => boolean = () => false,
    callWith = callService,
  ) =>
  (dispatch: Dispatch, getState: GetState) => {
    const stored = getClockRequests(getState());
    return callWith(dispatch, family, async () => {
      const reply = await list(getState());
      const state = getState();
      const byId = keyBy(reply, ({id}) => id);
      const unchanged = Object.values(stored).filter(request => getClockRequests(state)[request.id] === request);
      return {
        clockRequests: byId,
        day: indexByDate(reply, state),
        outdated: unchanged.filter(request => !byId[request.id] && isCovered(request, state)).map(({id}) => id),
      };
    });
  };

/** Loads the user's own requests for the clock cards, from which they clock out. */
export const fetchOwnClockRequests = (callWith = callService) =>
  load(
    actions.fetchClockRequestsFamily,
    clockRequestsApi.listClockable,
    (request, state) => isOwn(request, state) && isOpen(request),
    callWith,
  );
export const fetchOwnClockRequestsOfCurrentOrg = () =>
  load(actions.fetchRequestsOfTimesheet, state =>
    clockRequestsApi.listOwn(sltCurrUserId(state) ?? '', sltCurrOrgId(state)),
  );
export const fetchClockRequestsByRange = (timeStart: string, timeEnd: string) =>
  load(actions.fetchClockRequestsRange, () => clockRequestsApi.listCurrOrgByTimeRange(timeStart, timeEnd));
/** Loads the requests that the user can decide. */
export const fetchClockRequests = (statuses: readonly ClockRequestStatus[], callWith = callService) =>
  load(
    actions.fetchRequestsToDecide,
    () => clockRequestsApi.listByStatus(statuses),
    (request, state) =>
      statuses.includes(request.status) && request.organisationId === sltCurrOrgId(state) && !isOwn(request, state),
    callWith,
  );

export const rejectClockRequestById = (id: string) => (dispatch: Dispatch) =>
  callService(dispatch, actions.rejectClockRequest, async () => {
    const rejected = await clockRequestsApi.reject(id);
    return {rejectedClockRequest: {[rejected.id]: rejected}};
  });

interface Approval {
  id: string;
  roleId: string;
  /** The day whose shifts are loaded again: ISO texts of its start and end. */
  start: string;
  end: string;
}

export const approveWithAttachClockRequest =
  ({id, shiftId, roleId, start, end}: Approval & {shiftId: string}) =>
  (dispatch: Dispatch) =>
    callService(dispatch, actions.approveWithAttachClockRequestFamily, async () => {
      const approved = await clockRequestsApi.approveWithAttach(id, {shiftId, roleId});
      dispatch(fetchShifts.request({start, end}));
      return {approvedAttachedClockRequest: {[approved.id]: approved}};
    });

interface NewShift {
  timeStart: Moment;
  timeEnd: Moment;
  /** Minutes, as they were typed. */
  breakTime: string;
}

export const approveAndCreateClockRequest =
  ({id, roleId, start, end, timeStart, timeEnd, breakTime}: Approval & NewShift) =>
  (dispatch: Dispatch) =>
    callService(dispatch, actions.approveAndCreateClockRequestFamily, async () => {
      const approved = await clockRequestsApi.approveAndCreate(id, {
        timeStart: timeStart.toISOString(),
        timeEnd: timeEnd.toISOString(),
        roleId,
        breakTime: Math.max(0, Number(breakTime) || 0),
      });
      dispatch(fetchShifts.request({start, end}));
      return {approvedCreatedClockRequest: {[approved.id]: approved}};
    });
