import {entitySlice, firstReceived, mergeFields, mergeRecords, receivedRecords, when} from '@/core/entitySlice';
import {
  shiftRecordDeleteAuditsSchemaKey,
  shiftRecordsSchemaKey,
  type ShiftRecord,
  type ShiftRecordDeleteAudit,
} from '@/model/shiftRecord';
import {breakInBreakOut, clockInClockOut} from '@/store/cico/actions';
import {isSchedBreakRecord} from '@/store/cico/cicoActionTypes';
import {
  createWeek,
  directAssignShift,
  fetchDayShifts,
  fetchShifts,
  fetchShiftsLegacy,
  showWeekFamily,
  showWeekV3,
  updateShiftFamily,
} from '@/store/schedule/actions';
import {
  assignShiftSlotFamily,
  createShiftSlot,
  fetchClockableShiftSlot,
  showShiftSlotRequest,
} from '@/store/schedule/shifts/shiftSlotActions';
import {acknowledgeShiftsFamily, overrideBreakDuration, overrideShiftTimecard} from '../actions';

export const shiftRecords = entitySlice<ShiftRecord>(shiftRecordsSchemaKey, {
  merge: [
    overrideShiftTimecard.success,
    acknowledgeShiftsFamily.success,
    assignShiftSlotFamily.success,
    showShiftSlotRequest.success,
    fetchClockableShiftSlot.success,
    createShiftSlot.success,
    createWeek.success,
    showWeekFamily.success,
    showWeekV3.success,
    fetchShiftsLegacy.success,
    fetchDayShifts.success,
    fetchShifts.success,
    updateShiftFamily.success,
  ],
  on: [
    // the card shows at once what the service has; the reply may hold less than the day's list did
    when(clockInClockOut.success, (state, {payload}) =>
      mergeFields(state, firstReceived<ShiftRecord>(payload, shiftRecordsSchemaKey)),
    ),
    when(overrideBreakDuration.success, (state, {payload}) => {
      const record = firstReceived<ShiftRecord>(payload, shiftRecordsSchemaKey);
      return record && state.list[record.id] ? mergeFields(state, record) : state;
    }),
    when(directAssignShift.success, (state, {payload}) =>
      mergeRecords(state, receivedRecords<ShiftRecord>(payload.assignedSlot, shiftRecordsSchemaKey)),
    ),
    // an unscheduled break belongs to a clock request, not to a shift record
    when(breakInBreakOut.success, (state, {payload}) =>
      isSchedBreakRecord(payload.cicoActionType)
        ? mergeRecords(state, receivedRecords<ShiftRecord>(payload, shiftRecordsSchemaKey))
        : state,
    ),
  ],
});

/** The deleted shift records of the slot that was shown last. */
export const shiftRecordDeleteAudits = entitySlice<ShiftRecordDeleteAudit>(shiftRecordDeleteAuditsSchemaKey, {
  replace: [showShiftSlotRequest.success],
});
