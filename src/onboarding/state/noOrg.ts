/*
 * Holds the state of asking to join an organisation and runs the calls behind it. A request action
 * sets the loading state and starts an epic; its outcome returns to the reducer. After a
 * successful join or cancellation the epic also swaps the screen and fetches the user's own
 * requests again, so the list is taken from the service and not patched here. Separate epics show
 * failed cancellations and record steps for analytics.
 */
import {createAction} from '@reduxjs/toolkit';
import type {Action} from 'redux';
import {combineEpics} from 'redux-observable';
import {concatMap, of} from 'rxjs';
import type {RootState} from '../../app/rootReducer';
import type {Dispatch, GetState} from '../../app/store';
import {sltCurrUser, sltCurrUserFullName} from '../../auth/state/selectors';
import {track, TrackingEventTypes} from '../../core/analytics';
import {createAsyncAction, type AsyncAction} from '../../core/asyncAction';
import {messageOf} from '../../core/callService';
import {navigationService} from '../../core/navigation';
import {requestFlow, type AppEpic} from '../../core/requestFlow';
import {NoOrgRoutes} from '../../core/routes';
import {toastFailures} from '../../core/toastFailures';
import type {JoinOrgRequestStatus} from '../../store/enums';
import {criticalStep, stepTracker, tracker} from '../../store/trackers';

/** Somebody asks to join an organisation by its invite code; a manager decides. */
export interface JoinOrgRequest {
  id: string;
  status: JoinOrgRequestStatus;
  /**
   * Compared as text to find the latest request. This needs a format whose alphabetical order is
   * the order of time, as with ISO 8601 dates in one time zone.
   */
  createdAt: string;
}

export const requestJoinOrg = createAsyncAction<{inviteCode: string}, unknown>('Request Join Org');
export const fetchOwnJoinOrgRequest = createAsyncAction<void, readonly JoinOrgRequest[]>('Fetch Own Join Org');
export const cancelJoinOrgRequest = createAsyncAction<{id: string}>('Cancel Join Org');
export const tappedSetUpANewBusiness = createAction('TAPPED_SET_UP_A_NEW_BUSINESS');

interface NoOrgState {
  /** Why the last invite code was refused. */
  readonly errorMessage: string | null;
  /**
   * Replaced as a whole by every successful fetch. Joining and cancelling do not touch it
   * themselves.
   */
  readonly joinOrgRequests: readonly JoinOrgRequest[];
  /**
   * Follows requestJoinOrg alone; fetching the list or cancelling a request leaves it unchanged.
   */
  readonly isLoading: boolean;
}
const initialState: NoOrgState = {errorMessage: null, joinOrgRequests: [], isLoading: false};

/**
 * A new attempt clears the previous error at once, so an old message does not stand beside a code
 * that is being checked. Each branch keeps the list of requests.
 */
export const noOrg = (state = initialState, action: Action): NoOrgState => {
  if (requestJoinOrg.request.match(action)) return {...state, errorMessage: null, isLoading: true};
  if (requestJoinOrg.success.match(action)) return {...state, errorMessage: null, isLoading: false};
  if (requestJoinOrg.failure.match(action)) {
    return {...state, errorMessage: messageOf(action.payload), isLoading: false};
  }
  // A failed fetch falls through to the unchanged state, so the list from the last success
  // remains.
  return fetchOwnJoinOrgRequest.success.match(action) ? {...state, joinOrgRequests: action.payload} : state;
};

export const sltErrorMessage = (state: RootState) => state.noOrg.errorMessage;
export const sltJoinOrgRequests = (state: RootState) => state.noOrg.joinOrgRequests;
export const sltIsJoinOrgRequestLoading = (state: RootState) => state.noOrg.isLoading;
/** Of two that were made at the same time, the one that the service lists first. */
export const sltLastestJoinOrgRequest = (state: RootState) =>
  sltJoinOrgRequests(state).reduce<JoinOrgRequest | undefined>(
    (latest, request) => (latest && latest.createdAt >= request.createdAt ? latest : request),
    undefined,
  );

/**
 * Builds the step under the tracking type for joining. Both recordJoinStep and the tracker for
 * failures go through it, so their steps end up in the same flow.
 */
const joinStep = (state: RootState, functionTriggerName: string, name: string, data?: Record<string, unknown>) =>
  criticalStep(state, TrackingEventTypes.CRITICAL_FLOW_JOIN_ORG, functionTriggerName, name, data);
/** A step of joining an organisation, as a screen records it. */
export const recordJoinStep =
  (functionTriggerName: string, name: string, data?: Record<string, unknown>) =>
  (dispatch: Dispatch, getState: GetState) =>
    void dispatch(joinStep(getState(), functionTriggerName, name, data));

/**
 * After a change of the own requests the screen that made it gives way, and the list is asked for again.
 * Who has gone back meanwhile stays where they are: without the first screen there would be no way out.
 */
const thenShow =
  <Request, Success>(family: AsyncAction<Request, Success>, call: AppEpic, from: string, to: string): AppEpic =>
  (action$, state$, endpoints) =>
    call(action$, state$, endpoints).pipe(
      concatMap(outcome => {
        // Failures and other outcomes pass through untouched, and the screen stays where the user
        // can try again.
        if (!family.success.match(outcome)) return of(outcome);
        // The route is checked when the answer arrives, not when the call starts. If the user is
        // still on the invite code screen after joining, the sent screen takes its place, and
        // going back does not lead to the used form. From another screen only the list is fetched.
        if (navigationService.getCurrentRoute()?.name === from) navigationService.replace(to, {isSectionless: true});
        // The order matters: the outcome reaches the reducer first and ends the loading state,
        // then the fetch begins.
        return of(outcome, fetchOwnJoinOrgRequest.request());
      }),
    );

/**
 * The two wrapped calls mirror each other: joining leads from the invite code screen to the sent
 * screen, cancelling leads back. A failed cancellation becomes a toast, whereas a failed join is
 * kept as errorMessage in the state and recorded as a step.
 */
export const noOrgEpics = combineEpics(
  thenShow(
    requestJoinOrg,
    requestFlow(requestJoinOrg, 'together', ({joinOrgRequests}, {inviteCode}) => joinOrgRequests.create(inviteCode)),
    NoOrgRoutes.NO_ORG_AND_SECTION,
    NoOrgRoutes.JOIN_ORG_REQUEST_SENT,
  ),
  requestFlow(fetchOwnJoinOrgRequest, 'newestOnly', ({joinOrgRequests}) => joinOrgRequests.listOwn()),
  thenShow(
    cancelJoinOrgRequest,
    requestFlow(cancelJoinOrgRequest, 'together', ({joinOrgRequests}, {id}) => joinOrgRequests.cancel(id)),
    NoOrgRoutes.JOIN_ORG_REQUEST_SENT,
    NoOrgRoutes.NO_ORG_AND_SECTION,
  ),
  toastFailures(cancelJoinOrgRequest),
  stepTracker(requestJoinOrg.failure.match, ({payload}, state) =>
    joinStep(state, 'joinOrg', 'Join Org Request failure', {error: messageOf(payload)}),
  ),
  tracker(tappedSetUpANewBusiness.match, (_action, state) => {
    // Read from the state when the tap is handled, so the event describes the user who is signed
    // in at that moment.
    const {uid: userId, phoneNumber, email} = sltCurrUser(state);
    track('Tapped Set Up A New Business', {userId, fullName: sltCurrUserFullName(state), phoneNumber, email});
  }),
);
