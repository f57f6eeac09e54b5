import {getErrorStatus, isBadRequestError, isClashError, messageOf} from '@/core/apiError';
import type {AsyncAction} from '@/core/asyncAction';
import {callService} from '@/core/callService';
import type {DateKey} from '@/core/dates';
import type {Entities} from '@/core/entitySlice';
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
import type {Dispatch} from '@/store/storeAccess';
import * as actions from './actions';
import {
  dayOffApplicationsApi,
  dayOffBalancesApi,
  type ChangedDayOffApplication,
  type NewDayOffApplication,
} from './applicationsApi';
import {getUpdating, sltUnansweredApplication} from './applicationSelectors';
import {dayOffsApi} from './dayOffsApi';
import {dayOffTypesApi} from './dayOffTypesApi';

export const fetchDayOffTypes = () => (dispatch: Dispatch) =>
  callService(dispatch, actions.listDayOffTypes, dayOffTypesApi.list);

type GetState = () => RootState;

/** The newest question of each kind. An older one that is answered after it would bring back what is gone. */
const newest = new Map<string, object>();

/**
 * Lists records; the success carries what was asked for on, so that the slice can tell what is gone.
 * Tells whether they have come, or were asked for again meanwhile.
 */
export const list =
  <Asked extends object>(
    family: AsyncAction<Asked, Entities, unknown, Asked>,
    asked: Asked,
    call: (asked: Asked) => Promise<Entities>,
  ) =>
  async (dispatch: Dispatch) => {
    const question = family.request.type + JSON.stringify(asked);
    newest.set(question, asked);
    dispatch(family.request(asked));
    try {
      const records = await call(asked);
      if (newest.get(question) === asked) dispatch(family.success(records, asked));
      return true;
    } catch (error) {
      if (isCancelled(error) || newest.get(question) !== asked) return true;
      dispatch(showErrorToast(messageOf(error), error, family.failure.type));
      return false;
    }
  };

export const fetchDayOffApplications = (filter: actions.ApplicationFilter) =>
  list(actions.fetchDayOffApplicationFamily, {...filter}, dayOffApplicationsApi.list);
export const listDayOffs = (asked: actions.AskedDayOffs) => list(actions.fetchDayOff, asked, dayOffsApi.list);
export const fetchDayOffsForUser = (from: DateKey, to: DateKey, userId: string) =>
  listDayOffs({from, to, userIds: [userId]});
export const listOwnDayOffBalanceAuditItems = (userId: string) => (dispatch: Dispatch) =>
  callService(dispatch, actions.listOwnDayOffBalanceAuditItemsFamily, () => dayOffBalancesApi.audit(userId));

/**
 * Sends a change of an application, and tells whether the service has taken it.
 * One at a time: a second tap sends nothing.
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

/** The id of the application, if the service has it although its answer was lost. */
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
    // the rest of the form may have changed since
    if (arrived) return dayOffApplicationsApi.update(arrived, {...application, attachment: null});
    try {
      return await dayOffApplicationsApi.create({...application, hoursPerDay});
    } catch (error) {
      // without an answer the application may stand, and needs its document
      if (image && getErrorStatus(error)) void deleteImage(image.uploadPath).catch(noop);
      throw error;
    }
  });
};
export const updateDayOffApplication = (id: string, application: ChangedDayOffApplication) =>
  send(actions.updateDayOffApplicationFamily, undefined, () => dayOffApplicationsApi.update(id, application));
export const destroyDayOffApplication = (id: string) =>
  send(actions.deleteDayOffApplicationFamily, undefined, () => dayOffApplicationsApi.destroy(id));
