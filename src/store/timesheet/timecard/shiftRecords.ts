import {
  entitySlice,
  mergeFields,
  mergeRecords,
  receivedRecords,
  type ReceivedAction,
  type Records,
} from '@/core/entitySlice';
import {firstValue} from '@/core/values';
import {
  shiftRecordDeleteAuditsSchemaKey,
  shiftRecordsSchemaKey,
  type ShiftRecord,
  type ShiftRecordDeleteAudit,
} from '@/model/shiftRecord';
import {breakInBreakOut, clockInClockOut} from '@/store/cico/actions';
import {
  createAssignShiftAppTourShift,
  createFixedCicoAppTourShiftSlot,
  createScheduledCicoAppTourShiftSlot,
  deleteAssignShiftAppTourShiftRecord,
  deleteFixedCicoAppTourShiftRecord,
  deleteScheduledCicoAppTourShiftRecord,
  fixedCicoAppTourClockIn,
  scheduledCicoAppTourClockIn,
  timeTrackingAppTourClockIn,
} from '@/store/onboarding/actions';
import {
  createWeek,
  directAssignShift,
  fetchShifts,
  fetchShiftsLegacy,
  showWeek,
  showWeekV3,
  updateShift,
  type DirectAssigned,
} from '@/store/schedule/actions';
import {
  assignShiftSlot,
  createShiftSlot,
  fetchClockableShiftSlot,
  showShiftSlotRequest,
} from '@/store/schedule/shifts/shiftSlotActions';
import {acknowledgeShifts, overrideShiftTimecard} from '../actions';
import {overrideBreakDuration} from './breaks';

const SCHEDULED_BREAK = ['START_BREAK', 'END_BREAK'];

export const shiftRecords = entitySlice<ShiftRecord>(shiftRecordsSchemaKey, {
  merge: [
    overrideShiftTimecard.success,
    acknowledgeShifts.success,
    assignShiftSlot.success,
    showShiftSlotRequest.success,
    fetchClockableShiftSlot.success,
    createShiftSlot.success,
    createWeek.success,
    showWeek.success,
    showWeekV3.success,
    fetchShiftsLegacy.success,
    fetchShifts.success,
    updateShift.success,
    createScheduledCicoAppTourShiftSlot,
    createFixedCicoAppTourShiftSlot,
    createAssignShiftAppTourShift,
    timeTrackingAppTourClockIn.success,
    scheduledCicoAppTourClockIn.success,
    fixedCicoAppTourClockIn.success,
  ],
  remove: [
    deleteFixedCicoAppTourShiftRecord,
    deleteScheduledCicoAppTourShiftRecord,
    deleteAssignShiftAppTourShiftRecord,
  ],
  on: {
    // the card shows at once what the service has; the reply may hold less than the day's list did
    [clockInClockOut.success.type]: (state, action: ReceivedAction) =>
      mergeFields(state, firstValue(receivedRecords<ShiftRecord>(action, shiftRecordsSchemaKey))),
    [overrideBreakDuration.success.type]: (state, action: ReceivedAction) => {
      const record = firstValue(receivedRecords<ShiftRecord>(action, shiftRecordsSchemaKey));
      return record && state.list[record.id] ? mergeFields(state, record) : state;
    },
    [directAssignShift.success.type]: (state, {payload}: ReceivedAction<DirectAssigned>) =>
      mergeRecords(state, payload.assignedSlot[shiftRecordsSchemaKey] as Records<ShiftRecord> | undefined),
    // an unscheduled break belongs to a clock request, not to a shift record
    [breakInBreakOut.success.type]: (state, action: ReceivedAction<{cicoActionType: string}>) =>
      SCHEDULED_BREAK.includes(action.payload.cicoActionType)
        ? mergeRecords(state, receivedRecords(action, shiftRecordsSchemaKey))
        : state,
  },
});

/** Those of the slot that was shown last. */
export const shiftRecordDeleteAudits = entitySlice<ShiftRecordDeleteAudit>(shiftRecordDeleteAuditsSchemaKey, {
  replace: [showShiftSlotRequest.success],
});
