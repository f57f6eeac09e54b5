import {getErrorMsg, messageOf} from '@/core/apiError';
import {callService} from '@/core/callService';
import i18n from '@/core/i18n';
import {normalise} from '@/core/normalise';
import {Cancelled, isCancelled} from '@/core/sessionScope';
import {shiftSchema, shiftsSchemaKey} from '@/model/shift';
import {ModalTypes} from '@/store/app/modalTypes';
import {showModal} from '@/store/app/showModal';
import type {Dispatch, GetState} from '@/store/storeAccess';
import * as actions from '../actions';
import {shiftsApi} from './shiftsApi';
import {getShiftByShiftId} from './shiftSelectors';

let [asked, answered] = [0, 0];
/** Loads the user's own shifts. A list that arrives after a newer one is dropped. */
const listOwn = async (userId: string) => {
  const place = ++asked;
  const entities = await shiftsApi.listOwn(userId);
  if (place < answered) throw new Cancelled();
  answered = place;
  return entities;
};

export const fetchAllShiftsForSelf = (userId: string) => async (dispatch: Dispatch) => {
  const entities = await callService(dispatch, actions.fetchShiftsLegacy, () => listOwn(userId));
  if (entities) dispatch(actions.listOwnShifts(Object.keys(entities[shiftsSchemaKey] ?? {})));
};

// Both ends of a range are ISO texts.

export const fetchShiftsByRange = (start: string, end: string) => (dispatch: Dispatch) =>
  callService(dispatch, actions.fetchDayShifts, () => shiftsApi.listByRangeForOrg(start, end));

export const fetchShiftsBySection = (start: string, end: string, sectionId: string) => (dispatch: Dispatch) =>
  callService(dispatch, actions.fetchSectionShifts, () => shiftsApi.listByRangeForSection({start, end, sectionId}));

/** Resolves to the changed records, or to nothing when they could not be saved. */
export const updateShift = (shiftId: string, changes: Partial<actions.ShiftFields>) => (dispatch: Dispatch) =>
  callService(dispatch, actions.updateShiftFamily, async () =>
    normalise(await shiftsApi.update(shiftId, changes), shiftSchema),
  );

/** Resolves to whether the shift was deleted. */
export const deleteShift = (shiftId: string) => async (dispatch: Dispatch, getState: GetState) => {
  const {request, success, failure} = actions.deleteShiftFamily;
  dispatch(request());
  const shift = getShiftByShiftId(getState(), {shiftId});
  try {
    dispatch(success(await shiftsApi.remove(shiftId), {shift}));
    return true;
  } catch (error) {
    if (isCancelled(error)) return false;
    const {modal} = getState();
    dispatch(failure(error));
    // for some refusals the store has opened a modal of its own, which is enough
    if (getState().modal !== modal) return false;
    const message = getErrorMsg(error);
    const descriptionText = message
      ? i18n.t('{{message}}. Please contact us for assistance.', {message})
      : messageOf(error);
    void dispatch(
      showModal(ModalTypes.ERROR_WARNING_MODAL, {title: i18n.t('Unable to delete shift'), descriptionText}),
    );
    return false;
  }
};
