import {isAnyOf} from '@reduxjs/toolkit';
import {combineEpics} from 'redux-observable';
import {track} from '@/core/analytics';
import {firstReceived, type Records} from '@/core/entitySlice';
import {firstValue} from '@/core/values';
import {clockRecordsSchemaKey, type ClockRecord} from '@/model/clockRecord';
import type {ClockRequest} from '@/model/clockRequest';
import {shiftRecordsSchemaKey, type ShiftRecord} from '@/model/shiftRecord';
import {shiftSlotsSchemaKey, type ShiftSlot} from '@/model/shiftSlot';
import {sltCurrUser} from '@/store/auth/selectors';
import {sltOrgAndSectionProperties, sltOrgSettingsProperties} from '@/store/profile/selectors';
import type {RootState} from '@/store/rootReducer';
import {getFirstNameFromId} from '@/store/team/selectors';
import {getFullName} from '@/store/team/users';
import {
  approveAndCreateClockRequestFamily,
  approveWithAttachClockRequestFamily,
} from '@/store/timesheet/requests/clockRequestActions';
import {getBreakRecordType} from '@/store/timesheet/timecard/clockRecordSelectors';
import {CICO_EVENTS} from '@/store/tracking/criticalFlowTrackings';
import {stepTracker, tracker} from '@/store/tracking/tracker';
import {breakInBreakOut, clockInClockOut} from './actions';
import {isSchedBreakRecord, type CicoActionType} from './cicoActionTypes';
import {sltCicoState} from './cicoSelectors';
import {clockStep, sltClockTracking, sltOrgAndCicoSectionProperties} from './cicoTracking';

const breakEvent = (
  name: string,
  action: CicoActionType,
  state: RootState,
  details?: Readonly<Record<string, unknown>>,
) => {
  if (!isSchedBreakRecord(action)) return;
  track(name, {
    type: getBreakRecordType(action),
    ...details,
    ...sltOrgSettingsProperties(state),
    ...sltOrgAndCicoSectionProperties(state),
    ...sltCicoState(state),
  });
};

/** Tells analytics of each attempt to clock, of its outcome, and of the requests that managers approve afterwards. */
export const clockTrackers = combineEpics(
  stepTracker(clockInClockOut.request.match, ({meta}, state) =>
    clockStep('trackClockAttempts', CICO_EVENTS.CLOCK_ATTEMPTED, {
      ...sltClockTracking(state),
      requestId: meta?.requestId,
    }),
  ),
  stepTracker(clockInClockOut.success.match, ({payload, meta}) =>
    clockStep('trackCICOSuccess', CICO_EVENTS.CLOCK_SUCCESSFUL, {
      ...meta,
      cicoActionType: payload.cicoActionType,
      scheduledTime: firstReceived<ShiftSlot>(payload, shiftSlotsSchemaKey)?.timeStart ?? '',
      clockedTime: firstReceived<ClockRecord>(payload, clockRecordsSchemaKey)?.time ?? '',
    }),
  ),
  stepTracker(clockInClockOut.failure.match, ({payload, meta}, state) => {
    const {cicoActionType, message, statusCode} = payload;
    return clockStep('trackCICOError', CICO_EVENTS.CLOCK_UNSUCCESSFUL, {
      ...sltClockTracking(state),
      requestId: meta?.requestId,
      cicoActionType,
      message,
      statusCode,
    });
  }),
  tracker(breakInBreakOut.request.match, ({payload}, state) =>
    breakEvent(CICO_EVENTS.BREAK_ATTEMPTED, payload.cicoActionType, state),
  ),
  tracker(breakInBreakOut.success.match, (action, state) => {
    const {breakDuration, clockedBreakDuration} =
      firstReceived<ShiftRecord>(action.payload, shiftRecordsSchemaKey) ?? {};
    breakEvent(CICO_EVENTS.BREAK_SUCCESSFUL, action.payload.cicoActionType, state, {
      scheduledBreakDuration: breakDuration,
      actualBreakDuration: clockedBreakDuration,
    });
  }),
  tracker(breakInBreakOut.failure.match, ({payload: {cicoActionType, message, statusCode}}, state) =>
    breakEvent(CICO_EVENTS.BREAK_UNSUCCESSFUL, cicoActionType, state, {errorMessage: message, errorCode: statusCode}),
  ),
  tracker(
    isAnyOf(approveAndCreateClockRequestFamily.success, approveWithAttachClockRequestFamily.success),
    ({payload}, state) => {
      const approved = firstValue(firstValue<Records<ClockRequest>>(payload));
      track('Clock Request Approved', {
        assignedUser: getFirstNameFromId(state, {userId: approved?.ClockInRecord?.createdBy ?? ''}),
        decidingUser: getFullName(sltCurrUser(state)),
        ...sltOrgAndSectionProperties(state),
      });
    },
  ),
);
