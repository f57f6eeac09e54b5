import {shiftFieldResponsesActions, shiftFieldsActions} from '../../cico/state/shiftFields';
import type {Entities} from '../../core/entitySlice';
import {fetchShiftsLegacy} from '../../schedule/state/actions';
import {fetchWorkHour} from './actions';

/** Hands the records of somebody's timesheet to the slices that keep them. */
export const bringRecords = (entities: Entities) => [
  fetchWorkHour.success(entities),
  fetchShiftsLegacy.success(entities),
  shiftFieldsActions.fetchShiftFields.success(entities),
  shiftFieldResponsesActions.fetchShiftFieldResponses.success(entities),
];
