// Sends the corrections that managers make on timecards, and loads the hours that change with them.
import {isAnyOf} from '@reduxjs/toolkit';
import type {Action} from 'redux';
import {combineEpics} from 'redux-observable';
import {EMPTY, filter, ignoreElements, mergeMap, tap} from 'rxjs';
import {track} from '@/core/analytics';
import {getErrorMsg, messageOf} from '@/core/apiError';
import {firstReceived, receivedRecords, type Entities, type Records} from '@/core/entitySlice';
import {isCancelled} from '@/core/sessionScope';
import {showToast} from '@/core/toast';
import {firstValue, unique} from '@/core/values';
import type {ClockRequest} from '@/model/clockRequest';
import {shiftRecordsSchemaKey, type ShiftRecord} from '@/model/shiftRecord';
import {shiftSlotsSchemaKey, type ShiftSlot} from '@/model/shiftSlot';
import {workMoreRequestsSchemaKey, type WorkMoreRequest} from '@/model/workMoreRequest';
import {sltOrgAndSectionProperties} from '@/store/profile/selectors';
import {requestFlow, type AppEpic} from '@/store/requestFlow';
import type {RootState} from '@/store/rootReducer';
import {deleteShiftFamily, directAssignShift, updateShiftFamily} from '@/store/schedule/actions';
import {
  assignShiftSlotFamily,
  createShiftSlot,
  unassignShiftSlotFamily,
  updateShiftSlotFamily,
} from '@/store/schedule/shifts/shiftSlotActions';
import {getShiftSlotsList, sltShiftSlotById} from '@/store/schedule/shifts/shiftSlotSelectors';
import {tracker} from '@/store/tracking/tracker';
import {overrideShiftTimecard, type TimecardOverride} from '../actions';
import {sltShowsHours, sltTimesheetQuery} from '../orgTimesheetSelectors';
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
const usersOf = (reply?: Entities) =>
  Object.values(receivedRecords<ShiftSlot>(reply, shiftSlotsSchemaKey) ?? {}).map(({userId}) => userId);
const isPlanned = isAnyOf(
  assignShiftSlotFamily.success,
  createShiftSlot.success,
  updateShiftSlotFamily.success,
  updateShiftFamily.success,
);
/** Returns the people whose planned shifts a manager has changed. */
const findPlanned = (action: Action, state: RootState) => {
  if (isPlanned(action)) return usersOf(action.payload);
  if (directAssignShift.success.match(action)) return usersOf(action.payload.assignedSlot);
  if (unassignShiftSlotFamily.success.match(action)) return [action.meta?.unassignedUserId];
  if (!deleteShiftFamily.success.match(action)) return [];
  const slots = Object.values(getShiftSlotsList(state));
  return slots.filter(({shiftId}) => shiftId === action.payload.id).map(({userId}) => userId);
};
const refetchTimesheetFlow: AppEpic = (action$, state$) =>
  action$.pipe(
    mergeMap(action => {
      const state = state$.value;
      const worker = findWorker(action, state);
      if (worker) return getHoursRequests([worker], state);
      const planned = findPlanned(action, state);
      // schedules are changed all day long: only a timesheet that was opened follows them
      if (!planned.length || !sltTimesheetQuery(state)) return EMPTY;
      const shown = unique(planned).flatMap(id => (id && sltShowsHours(state, id) ? [id] : []));
      return getHoursRequests(shown, state);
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
  refetchTimesheetFlow,
  toastUnansweredFlow,
  trackShiftRecordEdited,
);
