import {entitySlice, receivedRecords, when, type ListState} from '@/core/entitySlice';
import {clockRecordsSchemaKey, type ClockRecord} from '@/model/clockRecord';
import {clockInClockOut, demoClockIn, prepareCicoState, resetClockCreated} from '@/store/cico/actions';
import {
  createWeek,
  fetchDayShifts,
  fetchShifts,
  fetchShiftsLegacy,
  showWeekFamily,
  showWeekV3,
} from '@/store/schedule/actions';
import {showShiftSlotRequest} from '@/store/schedule/shifts/shiftSlotActions';
import {acknowledgeShiftsFamily, fetchOrgWorkMoreRequests, overrideShiftTimecard} from '../actions';

interface ClockRecordsState extends ListState<ClockRecord> {
  /** The present clock action has made a record. */
  readonly isCreated: boolean;
  /** The record that it has made. */
  readonly latestClockRecord?: ClockRecord;
}

export const clockRecords = entitySlice<ClockRecord, ClockRecordsState>(clockRecordsSchemaKey, {
  initial: {isCreated: false},
  merge: [
    clockInClockOut.success,
    overrideShiftTimecard.success,
    createWeek.success,
    showWeekFamily.success,
    showWeekV3.success,
    acknowledgeShiftsFamily.success,
    fetchShiftsLegacy.success,
    fetchDayShifts.success,
    fetchShifts.success,
    showShiftSlotRequest.success,
    fetchOrgWorkMoreRequests.success,
  ],
  on: [
    when([prepareCicoState, resetClockCreated], () => ({isCreated: false, latestClockRecord: undefined})),
    when([clockInClockOut.success, demoClockIn.success], (_state, {payload}) => ({
      isCreated: true,
      latestClockRecord: Object.values(receivedRecords<ClockRecord>(payload, clockRecordsSchemaKey) ?? {}).at(-1),
    })),
  ],
});
