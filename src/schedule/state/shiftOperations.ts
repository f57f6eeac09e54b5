import type {Dispatch} from '../../app/store';
import {callService} from '../../core/callService';
import {shiftsSchemaKey} from '../../store/schemas';
import {shifts} from '../endpoints/shifts';
import {fetchShiftsLegacy, listOwnShifts} from './actions';

export const fetchAllShiftsForSelf = (userId: string) => async (dispatch: Dispatch) => {
  const entities = await callService(dispatch, fetchShiftsLegacy, () => shifts.listForUser(userId));
  if (entities) dispatch(listOwnShifts(Object.keys(entities[shiftsSchemaKey] ?? {})));
};
