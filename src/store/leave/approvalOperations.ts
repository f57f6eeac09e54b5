import {getClashingItems, isClashError, messageOf} from '@/core/apiError';
import {callService} from '@/core/callService';
import {showErrorToast} from '@/core/errorToast';
import i18n from '@/core/i18n';
import {isCancelled} from '@/core/sessionScope';
import {showToast} from '@/core/toast';
import {shiftSlotsSchemaKey} from '@/model/shiftSlot';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {unassignShiftSlotFamily} from '@/store/schedule/shifts/shiftSlotActions';
import type {ClashingItems} from '@/store/schedule/shifts/shiftSlotClash';
import type {Dispatch, GetState} from '@/store/storeAccess';
import {
  approveDayOffApplicationFamily,
  fetchApprovableDayOffApplication,
  rejectDayOffApplicationFamily,
} from './actions';
import {dayOffApplicationsApi, type DayOffApproval} from './applicationsApi';
import {getUpdating} from './applicationSelectors';
import {listRecords} from './listRecords';

/** Loads the applications that wait for the signed-in user's approval. */
export const fetchApprovableDayOffApplications = () =>
  listRecords(
    fetchApprovableDayOffApplication,
    {pending: true, isCurrentApprover: true},
    dayOffApplicationsApi.list,
    false,
  );

// Only one decision is sent at a time: a second tap does nothing.

/** If the person has shifts on these days, a modal asks the manager what to do with them. */
export const approveDayOffApplication =
  (id: string, userId: string, approveDayOffAppPayload: DayOffApproval, isUpdate = false, onDone?: () => void) =>
  async (dispatch: Dispatch, getState: GetState) => {
    if (getUpdating(getState())) return false;
    const {request, success, failure} = approveDayOffApplicationFamily;
    dispatch(request());
    try {
      const entities = await dayOffApplicationsApi.approve(id, approveDayOffAppPayload);
      if (entities[shiftSlotsSchemaKey]) dispatch(unassignShiftSlotFamily.success(entities));
      dispatch(success(entities));
      showToast(
        isUpdate ? i18n.t('Leave request updated successfully') : i18n.t('Leave request approved successfully'),
      );
      void dispatch(fetchApprovableDayOffApplications());
      onDone?.();
      return true;
    } catch (error) {
      if (isCancelled(error)) return false;
      if (!isClashError(error)) {
        dispatch(showErrorToast(messageOf(error), error, failure.type));
        return false;
      }
      dispatch(failure(error));
      const clashingItems = getClashingItems<ClashingItems>(error);
      if (clashingItems) {
        const props = {id, userId, clashingItems, approveDayOffAppPayload, onDone};
        dispatch(showModalAction(ModalTypes.CLASH_APPROVE_LEAVE_MODAL, props));
      } else {
        const props = {title: i18n.t('Conflicting Leave'), descriptionText: messageOf(error)};
        dispatch(showModalAction(ModalTypes.ERROR_WARNING_MODAL, props));
      }
      return false;
    }
  };

export const rejectDayOffApplication =
  (id: string, rejectingReason: string, onDone: () => void) => async (dispatch: Dispatch, getState: GetState) => {
    if (getUpdating(getState())) return;
    const reject = () => dayOffApplicationsApi.reject(id, rejectingReason);
    if (!(await callService(dispatch, rejectDayOffApplicationFamily, reject))) return;
    void dispatch(fetchApprovableDayOffApplications());
    onDone();
  };
