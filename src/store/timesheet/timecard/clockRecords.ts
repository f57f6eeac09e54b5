import {entitySlice, receivedRecords, toEach, type ListState, type ReceivedAction} from '@/core/entitySlice';
import {clockRecordsSchemaKey, type ClockRecord} from '@/model/clockRecord';
import {clockInClockOut, prepareCicoState, resetClockCreated} from '@/store/cico/actions';
import {
  createScheduledCicoAppTourClockRecord,
  deleteFixedCicoAppTourClockRecord,
  deleteScheduledCicoAppTourClockRecord,
  fixedCicoAppTourClockIn,
  scheduledCicoAppTourClockIn,
  timeTrackingAppTourClockIn,
} from '@/store/onboarding/actions';
import {createWeek, fetchShifts, fetchShiftsLegacy, showWeek, showWeekV3} from '@/store/schedule/actions';
import {showShiftSlotRequest} from '@/store/schedule/shifts/shiftSlotActions';
import {acknowledgeShifts, fetchOrgWorkMoreRequests, overrideShiftTimecard} from '../actions';

interface ClockRecordsState extends ListState<ClockRecord> {
  /** The clock action under way has created a record: the last one that it brought. */
  readonly isCreated: boolean;
  readonly latestClockRecord?: ClockRecord;
}

const creating = [
  clockInClockOut.success,
  timeTrackingAppTourClockIn.success,
  fixedCicoAppTourClockIn.success,
  scheduledCicoAppTourClockIn.success,
  createScheduledCicoAppTourClockRecord,
];

const created = (state: ClockRecordsState, action: ReceivedAction): ClockRecordsState => ({
  ...state,
  isCreated: true,
  latestClockRecord: Object.values(receivedRecords<ClockRecord>(action, clockRecordsSchemaKey) ?? {}).at(-1),
});
const prepared = (state: ClockRecordsState) => ({...state, isCreated: false, latestClockRecord: undefined});

export const clockRecords = entitySlice<ClockRecord, ClockRecordsState>(clockRecordsSchemaKey, {
  initial: {isCreated: false},
  merge: [
    ...creating,
    overrideShiftTimecard.success,
    createWeek.success,
    showWeek.success,
    showWeekV3.success,
    acknowledgeShifts.success,
    fetchShiftsLegacy.success,
    fetchShifts.success,
    showShiftSlotRequest.success,
    fetchOrgWorkMoreRequests.success,
  ],
  remove: [deleteFixedCicoAppTourClockRecord, deleteScheduledCicoAppTourClockRecord],
  on: {
    [prepareCicoState.type]: prepared,
    [resetClockCreated.type]: prepared,
    ...toEach(creating, created),
  },
});
