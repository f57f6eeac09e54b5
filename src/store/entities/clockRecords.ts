import {clockInClockOut, prepareCicoState, resetClockCreated} from '../../cico/state/actions';
import {entitySlice, receivedRecords, toEach, type ListState, type ReceivedAction} from '../../core/entitySlice';
import type {Coordinates} from '../../core/geo';
import {
  createScheduledCicoAppTourClockRecord,
  deleteFixedCicoAppTourClockRecord,
  deleteScheduledCicoAppTourClockRecord,
  fixedCicoAppTourClockIn,
  scheduledCicoAppTourClockIn,
  timeTrackingAppTourClockIn,
} from '../../onboarding/state/actions';
import {createWeek, fetchShifts, fetchShiftsLegacy, showWeek, showWeekV3} from '../../schedule/state/actions';
import {acknowledgeShifts, fetchOrgWorkMoreRequests, overrideShiftTimecard} from '../../timesheet/state/actions';
import type {ClockRecordType} from '../constants';
import type {ValidatableType} from '../enums';
import {clockRecordsSchemaKey} from '../schemas';
import {showShiftSlotRequest} from '../shiftSlotActions';

/** The proof of a clock event. */
export interface CicoValidation {
  id?: string;
  validatableType?: ValidatableType;
  CicoGeoData?: Coordinates | null;
  CicoPhoto?: {attachmentLink: string} | null;
}

/** One clock event. */
export interface ClockRecord {
  id: string;
  recordType: ClockRecordType;
  /** When it happened; a correction may take a time away. */
  time: string | null;
  createdAt: string;
  clockRequestId?: string | null;
  workMoreRequestId?: string | null;
  /** Who clocked or corrected it. */
  createdBy?: string;
  sectionId?: string;
  shiftSlotId?: string;
  CicoValidation?: CicoValidation | null;
}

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
