import {getErrorStatus, isBadRequestError, isClashError, isUnanswered, messageOf} from '@/core/apiError';
import type {AsyncAction} from '@/core/asyncAction';
import {firstReceived, pickReceived} from '@/core/entitySlice';
import {showErrorToast} from '@/core/errorToast';
import i18n from '@/core/i18n';
import {makeOnce} from '@/core/makeOnce';
import {isCancelled} from '@/core/sessionScope';
import {deleteImage} from '@/core/uploads';
import {noop} from '@/core/values';
import {dayOffApplicationsSchemaKey, type DayOffApplication} from '@/model/leave';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {sltCurrUserId} from '@/store/auth/selectors';
import type {RootState} from '@/store/rootReducer';
import type {Dispatch, GetState} from '@/store/storeAccess';
import * as actions from './actions';
import {dayOffApplicationsApi, type ChangedDayOffApplication, type NewDayOffApplication} from './applicationsApi';
import {getUpdating} from './applicationSelectors';
import {listRecords} from './listRecords';

export const fetchDayOffApplications = (filter: actions.ApplicationFilter, tellsFailure?: boolean) =>
  listRecords(actions.fetchDayOffApplicationFamily, {...filter}, dayOffApplicationsApi.list, tellsFailure);

/**
 * Sends a change of an application. Resolves to whether the service has taken it. Only one is sent at a time: a second
 * tap does nothing.
 */
const send =
  <Success>(family: AsyncAction<void, Success>, call: (state: RootState) => Promise<Success>) =>
  async (dispatch: Dispatch, getState: GetState) => {
    const before = getState();
    if (getUpdating(before)) return false;
    dispatch(family.request());
    try {
      dispatch(family.success(await call(before)));
      return true;
    } catch (error) {
      if (isCancelled(error)) return false;
      const message = messageOf(error);
      if (isBadRequestError(error)) {
        dispatch(family.failure(error));
        dispatch(
          showModalAction(ModalTypes.ERROR_WARNING_MODAL, {title: i18n.t('Hold up!'), descriptionText: message}),
        );
      } else if (isClashError(error)) {
        dispatch(family.failure(error));
        dispatch(
          showModalAction(ModalTypes.ERROR_WARNING_MODAL, {
            title: i18n.t('Conflicting Leave'),
            descriptionText: message,
          }),
        );
      } else dispatch(showErrorToast(message, error, family.failure.type));
      return false;
    }
  };

export const createDayOffApplication = ({hoursPerDay, ...application}: NewDayOffApplication) => {
  const {typeId, startDate, endDate, image} = application;
  return send(actions.createDayOffApplicationFamily, state =>
    makeOnce(`leave ${typeId} ${startDate} ${endDate}`, {
      fields: application,
      make: async () => {
        try {
          return await dayOffApplicationsApi.create({...application, hoursPerDay});
        } catch (error) {
          // without an answer the service may have the application, which then needs its document
          if (image && getErrorStatus(error) && !isUnanswered(error)) void deleteImage(image.uploadPath).catch(noop);
          throw error;
        }
      },
      find: async () =>
        pickReceived<DayOffApplication>(
          await dayOffApplicationsApi.list({userId: sltCurrUserId(state), pending: true}),
          dayOffApplicationsSchemaKey,
          other => other.typeId === typeId && other.startDate === startDate && other.endDate === endDate,
        ),
      change: async arrived => {
        const {id} = firstReceived<DayOffApplication>(arrived, dayOffApplicationsSchemaKey)!;
        return dayOffApplicationsApi.update(id, {...application, attachment: null});
      },
    }),
  );
};
export const updateDayOffApplication = (id: string, application: ChangedDayOffApplication) =>
  send(actions.updateDayOffApplicationFamily, () => dayOffApplicationsApi.update(id, application));
export const destroyDayOffApplication = (id: string) =>
  send(actions.deleteDayOffApplicationFamily, () => dayOffApplicationsApi.destroy(id));
