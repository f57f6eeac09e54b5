// Sends the corrections that managers make on timecards, and loads the hours that change with them.
import type {Action} from 'redux';
import {combineEpics} from 'redux-observable';
import {EMPTY, filter, ignoreElements, mergeMap, tap} from 'rxjs';
import {track} from '@/core/analytics';
import {getErrorMsg, messageOf} from '@/core/apiError';
import {firstReceived, type Records} from '@/core/entitySlice';
import {isCancelled} from '@/core/sessionScope';
import {showToast} from '@/core/toast';
import {firstValue} from '@/core/values';
import type {ClockRequest} from '@/model/clockRequest';
import {shiftRecordsSchemaKey, type ShiftRecord} from '@/model/shiftRecord';
import {workMoreRequestsSchemaKey, type WorkMoreRequest} from '@/model/workMoreRequest';
import {sltOrgAndSectionProperties} from '@/store/profile/selectors';
import {requestFlow, type AppEpic} from '@/store/requestFlow';
import type {RootState} from '@/store/rootReducer';
import {sltShiftSlotById} from '@/store/schedule/shifts/shiftSlotSelectors';
import {tracker} from '@/store/tracking/tracker';
import {overrideShiftTimecard, type TimecardOverride} from '../actions';
import {getHoursRequests} from '../refetchHours';
import {approveAndCreateClockRequestFamily, approveWithAttachClockRequestFamily} from '../requests/clockRequestActions';
import {approveWorkMoreRequest, rejectWorkMoreRequest} from '../requests/workMoreRequestActions';
import type {TimecardUpdate} from '../timesheetsApi';

/** Only what was changed is sent. */
const toTimecardUpdate = (override: TimecardOverride): TimecardUpdate => {
  const {startTimeOverride, endTimeOverride, breakDuration, note, specialTagIds} = override;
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

const requesterOf = (approved: Records<ClockRequest>) => firstValue(approved)?.ClockInRecord?.createdBy;
/** Returns the person whose hours a manager has changed. */
const findWorker = (action: Action, state: RootState) => {
  if (overrideShiftTimecard.success.match(action)) {
    const record = firstReceived<ShiftRecord>(action.payload, shiftRecordsSchemaKey);
    return sltShiftSlotById(state, {shiftSlotId: record?.shiftSlotId ?? ''}).userId;
  }
  if (approveWorkMoreRequest.success.match(action) || rejectWorkMoreRequest.success.match(action)) {
    return firstReceived<WorkMoreRequest>(action.payload, workMoreRequestsSchemaKey)?.userId;
  }
  if (approveWithAttachClockRequestFamily.success.match(action)) {
    return requesterOf(action.payload.approvedAttachedClockRequest);
  }
  if (approveAndCreateClockRequestFamily.success.match(action)) {
    return requesterOf(action.payload.approvedCreatedClockRequest);
  }
  return undefined;
};
const refetchHoursFlow: AppEpic = (action$, state$) =>
  action$.pipe(
    mergeMap(action => {
      const userId = findWorker(action, state$.value);
      return userId ? getHoursRequests([userId], state$.value) : EMPTY;
    }),
  );
/** Shows a toast if the service gave no reason. Its own refusals open a modal. */
const toastUnansweredFlow: AppEpic = action$ =>
  action$.pipe(
    filter(
      action =>
        overrideShiftTimecard.failure.match(action) ||
        approveWorkMoreRequest.failure.match(action) ||
        rejectWorkMoreRequest.failure.match(action),
    ),
    tap(({payload}) => {
      if (!getErrorMsg(payload) && !isCancelled(payload)) showToast(messageOf(payload));
    }),
    ignoreElements(),
  );

// the note is private: analytics don't get it
const trackShiftRecordEdited = tracker(overrideShiftTimecard.request.match, ({payload, meta}, state) => {
  track('Shift Record Edited', {
    currBreakDuration: payload.breakDuration,
    currTimeStart: payload.startTimeOverride,
    currTimeEnd: payload.endTimeOverride,
    initialBreakDuration: meta?.initialBreakDuration,
    initialTimeStart: meta?.initialStartTime,
    initialTimeEnd: meta?.initialEndTime,
    ...sltOrgAndSectionProperties(state),
  });
});

export const timecardEpics = combineEpics(
  overrideShiftTimecardFlow,
  refetchHoursFlow,
  toastUnansweredFlow,
  trackShiftRecordEdited,
);
