import {getErrorStatus, isBadRequestError, isClashError, messageOf} from '@/core/apiError';
import type {AsyncAction} from '@/core/asyncAction';
import {showErrorToast} from '@/core/errorToast';
import i18n from '@/core/i18n';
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
import {getUpdating, sltUnansweredApplication} from './applicationSelectors';
import {listRecords} from './listRecords';

export const fetchDayOffApplications = (filter: actions.ApplicationFilter) =>
  listRecords(actions.fetchDayOffApplicationFamily, {...filter}, dayOffApplicationsApi.list);

/**
 * Sends a change of an application. Resolves to whether the service has taken it. Only one is sent at a time: a second
 * tap does nothing.
 */
const send =
  <Request, Success>(
    family: AsyncAction<Request, Success>,
    request: Request,
    call: (state: RootState) => Promise<Success>,
  ) =>
  async (dispatch: Dispatch, getState: GetState) => {
    const before = getState();
    if (getUpdating(before)) return false;
    dispatch(family.request(request));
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

const isSame = (a: actions.SentApplication, b: actions.SentApplication) =>
  a.typeId === b.typeId && a.startDate === b.startDate && a.endDate === b.endDate;

/** Finds an application that has reached the service although the answer was lost. Resolves to its id. */
const findArrived = async (state: RootState, sent: actions.SentApplication) => {
  const unanswered = sltUnansweredApplication(state);
  if (!unanswered || !isSame(unanswered, sent)) return undefined;
  const records = await dayOffApplicationsApi.list({userId: sltCurrUserId(state), pending: true});
  const pending = Object.values(records[dayOffApplicationsSchemaKey] ?? {}) as DayOffApplication[];
  return pending.find(application => isSame(application, sent))?.id;
};

export const createDayOffApplication = ({hoursPerDay, ...application}: NewDayOffApplication) => {
  const {typeId, startDate, endDate, image} = application;
  const sent = {typeId, startDate, endDate};
  return send(actions.createDayOffApplicationFamily, sent, async state => {
    const arrived = await findArrived(state, sent);
    // the other fields of the form may have changed since
    if (arrived) return dayOffApplicationsApi.update(arrived, {...application, attachment: null});
    try {
      return await dayOffApplicationsApi.create({...application, hoursPerDay});
    } catch (error) {
      // without an answer the service may have the application, which then needs its document
      if (image && getErrorStatus(error)) void deleteImage(image.uploadPath).catch(noop);
      throw error;
    }
  });
};
export const updateDayOffApplication = (id: string, application: ChangedDayOffApplication) =>
  send(actions.updateDayOffApplicationFamily, undefined, () => dayOffApplicationsApi.update(id, application));
export const destroyDayOffApplication = (id: string) =>
  send(actions.deleteDayOffApplicationFamily, undefined, () => dayOffApplicationsApi.destroy(id));
