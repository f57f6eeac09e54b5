import {breakInBreakOut, clockInClockOut} from '../../cico/state/actions';
import {
  entitySlice,
  mergeFields,
  mergeRecords,
  receivedRecords,
  type ReceivedAction,
  type Records,
} from '../../core/entitySlice';
import {firstValue} from '../../core/values';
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
} from '../../onboarding/state/actions';
import {
  createWeek,
  directAssignShift,
  fetchShifts,
  fetchShiftsLegacy,
  showWeek,
  showWeekV3,
  updateShift,
  type DirectAssigned,
} from '../../schedule/state/actions';
import {acknowledgeShifts, overrideShiftTimecard} from '../../timesheet/state/actions';
import {overrideBreakDuration} from '../breaks';
import type {ShiftRecordStatus} from '../enums';
import {shiftRecordDeleteAuditsSchemaKey, shiftRecordsSchemaKey} from '../schemas';
import {assignShiftSlot, createShiftSlot, fetchClockableShiftSlot, showShiftSlotRequest} from '../shiftSlotActions';
import type {CicoValidation, ClockRecord} from './clockRecords';
import type {SpecialTag} from './specialTags';

export interface BreakRecord {
  id: string;
  timeStart: string;
  /** Empty while the break goes on. */
  timeEnd?: string | null;
  ongoing?: boolean;
  /** In minutes. */
  duration?: number | null;
  /** "Rostiva" when nobody did. */
  endedBy?: string | null;
  /** The proofs of its start and of its end. */
  CicoValidation?: readonly CicoValidation[];
  createdAt: string;
}

/** The attendance of one slot. */
export interface ShiftRecord {
  id: string;
  organisationId?: string;
  shiftSlotId: string;
  clockInId?: string | null;
  clockOutId?: string | null;
  /** Some replies hold the clock record itself. */
  ClockInRecord?: string | ClockRecord | null;
  ClockOutRecord?: string | ClockRecord | null;
  BreakRecords?: readonly BreakRecord[];
  /** In minutes, without the break that goes on. */
  clockedBreakDuration?: number | null;
  clockInTime?: string | null;
  clockOutTime?: string | null;
  status?: ShiftRecordStatus | null;
  /** In minutes: what counts. */
  breakDuration?: number | null;
  /** Set when a manager fixed the break. */
  breakDurationOverride?: number | null;
  breakOngoing?: boolean;
  acknowledgedAt?: string | null;
  WorkMoreRequests?: readonly string[];
  EditAttendanceRequests?: readonly string[];
  SpecialTags?: readonly SpecialTag[];
}

/** The trace of a deleted shift record. */
export interface ShiftRecordDeleteAudit {
  id: string;
  shiftRecordId: string;
  deletedBy: string;
  deleterName: string;
  shiftDate: string;
  actualStartTime?: string | null;
  actualEndTime?: string | null;
  createdAt: string;
}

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
