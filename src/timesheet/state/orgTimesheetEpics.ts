/*
 * Runs the side effects of the organisation's timesheet: it loads the roster, then the hours of
 * single users in batches, and sends a manager's changes to timecards. A roster or staff list that
 * arrives sets off the first batch, and scrolling asks for the next ones. A successful override or
 * approval leads back to the same request for one user, so that the changed hours are fetched
 * again. The flows share no variables: they read users, dates and query from the store at the
 * moment an action arrives.
 */
import type {Action} from 'redux';
import {combineEpics} from 'redux-observable';
import {delay, EMPTY, filter, ignoreElements, mergeMap, of, startWith, switchMap, tap, throttleTime} from 'rxjs';
import type {RootState} from '../../app/rootReducer';
import {track} from '../../core/analytics';
import {getErrorMsg, isBadRequestError} from '../../core/apiError';
import {messageOf} from '../../core/callService';
import {receivedRecords, type Records} from '../../core/entitySlice';
import i18n from '../../core/i18n';
import {hideModalAction, showModalAction} from '../../core/modal';
import {ModalTypes} from '../../core/modalTypes';
import {answerFlow, requestFlow, type AppEpic} from '../../core/requestFlow';
import {isCancelled} from '../../core/sessionScope';
import {showToast} from '../../core/toast';
import {firstValue} from '../../core/values';
import {fetchDayOff, fetchDayOffAdjustmentBalance, fetchDayOffAdjustmentGroup} from '../../leave/state/actions';
import {sltOrgAndSectionProperties} from '../../profile/state/selectors';
import type {ShiftRecord} from '../../store/entities/shiftRecords';
import type {WorkMoreRequest} from '../../store/entities/workMoreRequests';
import {shiftRecordsSchemaKey, workMoreRequestsSchemaKey} from '../../store/schemas';
import {sltShiftSlotById} from '../../store/selectors/shiftSlots';
import {tracker} from '../../store/trackers';
import {loadUsersFamily} from '../../team/state/actions';
import type {TimecardUpdate} from '../endpoints/timesheets';
import {overrideShiftTimecard, type TimecardOverride} from './actions';
import {approveAndCreateClockRequest, approveWithAttachClockRequest} from './clockRequestActions';
import type {ClockRequest} from './clockRequests';
import {sltEndDate, sltStartDate, sltTimesheetQuery} from './orgTimesheet';
import * as actions from './orgTimesheetActions';
import {sltFetchedUserCount, sltUnfetchedUsers} from './orgTimesheetSelectors';
import {bringRecords} from './records';
import {approveWorkMoreRequest} from './workMoreRequestActions';

const FIRST_USERS = 20;
const NEXT_USERS = 10;

const {fetchTimesheetRoster, fetchNextTimesheets, fetchUserTimesheet, fetchOrgDiscrepancies} = actions;

const fetchTimesheetRosterFlow = requestFlow(fetchTimesheetRoster, 'newestOnly', ({timesheets}, query) =>
  timesheets.getTimesheetRoster(query),
);
/** Any other failure is told in place of the list. */
const tellRefusedRangeFlow: AppEpic = action$ =>
  action$.pipe(
    filter(fetchTimesheetRoster.failure.match),
    filter(({payload}) => isBadRequestError(payload)),
    mergeMap(({payload}) => {
      const title = i18n.t('Range exceeds limit');
      // The explanation given by the service comes first, and the general text is used only if
      // there is none.
      const descriptionText = getErrorMsg(payload) ?? i18n.t('Please select a smaller date range.');
      // the calendar must be gone before the next modal mounts
      const warning = of(showModalAction(ModalTypes.ERROR_WARNING_MODAL, {title, descriptionText})).pipe(delay(50));
      // The hide action goes out at once and the warning follows 50 ms later.
      return warning.pipe(startWith(hideModalAction()));
    }),
  );

/**
 * The dates are read from the given state when the requests are made, so a batch asked for after a
 * change of range is about the new days.
 */
const requestTimesheets = (userIds: readonly string[], state: RootState) =>
  userIds.map(userId => actions.requestUserTimesheet(userId, {from: sltStartDate(state), to: sltEndDate(state)}));

/** They are asked for as soon as the roster and the staff list are both known. */
const fetchFirstTimesheetsFlow: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(action => fetchTimesheetRoster.success.match(action) || loadUsersFamily.success.match(action)),
    mergeMap(() => {
      // Two kinds of action lead here, so the batch is topped up rather than requested twice: with
      // 15 users fetched, 5 more are asked for. With 25 fetched the difference is -5, and Math.max
      // makes it 0, because slice(0, -5) would return all but the last five users.
      const missing = Math.max(0, FIRST_USERS - sltFetchedUserCount(state$.value));
      return requestTimesheets(sltUnfetchedUsers(state$.value).slice(0, missing), state$.value);
    }),
  );
const fetchNextTimesheetsFlow: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(fetchNextTimesheets.match),
    throttleTime(100), // one scroll reaches the end several times
    mergeMap(({payload}) => {
      // The payload only names candidates. Those already fetched drop out, and the order is that
      // of sltUnfetchedUsers. If 14 of the named users remain, 10 are requested now and the other
      // 4 need a later fetchNextTimesheets.
      const wanted = sltUnfetchedUsers(state$.value).filter(userId => payload.includes(userId));
      return requestTimesheets(wanted.slice(0, NEXT_USERS), state$.value);
    }),
  );

const userTimesheets = answerFlow(fetchUserTimesheet, 'inOrder', async ({timesheets}, {userId, params}) => {
  const {summary, entities} = await timesheets.getUserTimesheetData(params, userId);
  // One answer feeds several slices. The success of the user's timesheet closes the list, after
  // the shifts and leave that came with it.
  return [
    ...bringRecords(entities),
    fetchDayOff.success(entities, {...params, userIds: [userId]}),
    fetchDayOffAdjustmentBalance.success(entities),
    fetchDayOffAdjustmentGroup.success(entities),
    fetchUserTimesheet.success(summary, userId),
  ];
});
/** A new roster makes needless what is still to be asked for the one before it. */
const fetchUserTimesheetFlow: AppEpic = (action$, ...others) =>
  action$.pipe(
    filter(fetchTimesheetRoster.request.match),
    startWith(undefined),
    switchMap(() => userTimesheets(action$, ...others)),
  );

/** Only what was changed is sent. */
const toTimecardUpdate = (override: TimecardOverride): TimecardUpdate => {
  const {startTimeOverride, endTimeOverride, breakDuration, note, specialTagIds} = override;
  // Spreading false adds no key, so an unchanged field is absent, while a cleared one is sent as
  // null: an empty startTimeOverride with startOverrideChanged gives clockInTime null. The order
  // matters for the break. The reset is spread after the change and wins if both flags are set, so
  // a breakDuration of 30 with both gives breakOverride null.
  return {
    id: override.shiftRecordId,
    ...(override.startOverrideChanged && {clockInTime: startTimeOverride || null}),
    ...(override.endOverrideChanged && {clockOutTime: endTimeOverride || null}),
    ...(override.noteChanged && {note: note || null}),
    ...(override.breakDurationChanged && {breakOverride: Number(breakDuration)}),
    ...(override.breakDurationReset && {breakOverride: null}),
    ...(override.specialTagsChanged && {specialTagIds}),
  };
};
const overrideShiftTimecardFlow = requestFlow(overrideShiftTimecard, 'inOrder', ({shiftRecords}, override) =>
  shiftRecords.updateTimecard(toTimecardUpdate(override)),
);
/**
 * The person is found through the clock-in of the first approved request. Without a clock-in
 * record the result is undefined, and nothing is fetched again.
 */
const requesterOf = (approved: Records<ClockRequest>) => firstValue(approved)?.ClockInRecord?.createdBy;
/** Whose hours a manager has changed. */
const findChanged = (action: Action, state: RootState) => {
  if (overrideShiftTimecard.success.match(action)) {
    const record = firstValue(receivedRecords<ShiftRecord>(action, shiftRecordsSchemaKey));
    // The user is read from the shift slot in the store, to which the received record only points.
    return sltShiftSlotById(state, {shiftSlotId: record?.shiftSlotId ?? ''}).userId;
  }
  if (approveWorkMoreRequest.success.match(action)) {
    return firstValue(receivedRecords<WorkMoreRequest>(action, workMoreRequestsSchemaKey))?.userId;
  }
  // The two approvals answer under different payload keys, so each needs a branch of its own.
  if (approveWithAttachClockRequest.success.match(action))
    return requesterOf(action.payload.approvedAttachedClockRequest);
  if (approveAndCreateClockRequest.success.match(action))
    return requesterOf(action.payload.approvedCreatedClockRequest);
  // Any other action ends here, which tells refetchTimesheetFlow to do nothing.
  return undefined;
};
/**
 * Looks at every action and leaves the choice to findChanged. Epics get an action after the
 * reducers have handled it, so the state read here already reflects the change. The requests sent
 * from here pass through again but match no branch of findChanged, so they cause no loop.
 */
const refetchTimesheetFlow: AppEpic = (action$, state$) =>
  action$.pipe(
    mergeMap(action => {
      const userId = findChanged(action, state$.value);
      const query = sltTimesheetQuery(state$.value);
      if (!userId) return EMPTY;
      // The user's hours are requested in any case, the discrepancies only if there is a query to
      // ask with.
      return [...requestTimesheets([userId], state$.value), ...(query ? [fetchOrgDiscrepancies.request(query)] : [])];
    }),
  );
/** Refusals are told by a modal. */
const toastUnansweredFlow: AppEpic = action$ =>
  action$.pipe(
    filter(action => overrideShiftTimecard.failure.match(action) || approveWorkMoreRequest.failure.match(action)),
    tap(({payload}) => {
      // A failure that carries a message from the service is left to the modal, and a cancelled
      // request is not reported at all. What remains gets a toast.
      if (!getErrorMsg(payload) && !isCancelled(payload)) showToast(messageOf(payload));
    }),
    ignoreElements(),
  );

interface InitialTimecard {
  initialStartTime?: string;
  initialEndTime?: string;
  initialBreakDuration?: string;
}
// the note is nobody else's business
const trackShiftRecordEdited = tracker(overrideShiftTimecard.request.match, ({payload, meta}, state) => {
  // The values from before the edit travel in the meta of the request, apart from the payload that
  // toTimecardUpdate turns into the update. Without meta they are undefined, and the event is
  // tracked all the same.
  const {initialStartTime, initialEndTime, initialBreakDuration} = (meta ?? {}) as InitialTimecard;
  track('Shift Record Edited', {
    currBreakDuration: payload.breakDuration,
    currTimeStart: payload.startTimeOverride,
    currTimeEnd: payload.endTimeOverride,
    initialBreakDuration,
    initialTimeStart: initialStartTime,
    initialTimeEnd: initialEndTime,
    ...sltOrgAndSectionProperties(state),
  });
});

/**
 * A flow has to be listed here to run. userTimesheets is left out on purpose, because
 * fetchUserTimesheetFlow subscribes to it and restarts it with each roster request; listing it as
 * well would answer each request twice.
 */
export const orgTimesheetEpics = combineEpics(
  fetchTimesheetRosterFlow,
  tellRefusedRangeFlow,
  fetchFirstTimesheetsFlow,
  fetchNextTimesheetsFlow,
  fetchUserTimesheetFlow,
  requestFlow(fetchOrgDiscrepancies, 'newestOnly', ({timesheets}, query) => timesheets.getDiscrepancyData(query)),
  overrideShiftTimecardFlow,
  refetchTimesheetFlow,
  toastUnansweredFlow,
  trackShiftRecordEdited,
  tracker(actions.timesheetFiltered.match, (action, state) =>
    track('Timesheet Filtered', {...action, ...sltOrgAndSectionProperties(state)}),
  ),
  tracker(actions.timesheetExported.match, (action, state) =>
    track('Timesheet Exported', {...action, ...sltOrgAndSectionProperties(state)}),
  ),
);
