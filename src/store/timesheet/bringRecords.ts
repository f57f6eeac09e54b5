import type {Entities} from '@/core/entitySlice';
import {shiftFieldResponsesActions, shiftFieldsActions} from '@/store/cico/shiftFieldActions';
import {fetchShiftsLegacy} from '@/store/schedule/actions';
import {fetchWorkHour} from './actions';

/** Returns the actions that bring the records of a timesheet to the slices that keep them. */
export const bringRecords = (entities: Entities) => [
  fetchWorkHour.success(entities),
  fetchShiftsLegacy.success(entities),
  shiftFieldsActions.fetchShiftFields.success(entities),
  shiftFieldResponsesActions.fetchShiftFieldResponses.success(entities),
];
