import {messageOf} from '@/core/apiError';
import {callQuietly} from '@/core/callService';
import type {Records} from '@/core/entitySlice';
import {showErrorToast} from '@/core/errorToast';
import i18n from '@/core/i18n';
import {isCancelled} from '@/core/sessionScope';
import {showToast} from '@/core/toast';
import {REQUEST_TYPE, requestsSchemaKey} from '@/model/shiftRequest';
import type {Dispatch} from '@/store/storeAccess';
import {bulkCreateRequests, createAlertRequest, fetchShiftRequest} from '../actions';
import {shiftRequestsApi} from '../employee/shiftRequestsApi';

// Managers ask the staff whether they can take shifts.

/** Asks every part-timer for the shifts of an unpublished week. */
export const createRequestsForWeek = (weekId: string) => async (dispatch: Dispatch) => {
  const {request, success, failure} = bulkCreateRequests;
  dispatch(request());
  try {
    const entities = await shiftRequestsApi.bulkCreate(weekId);
    const count = Object.keys(entities[requestsSchemaKey] ?? {}).length;
    dispatch(success(entities, {weekId}));
    showToast(count ? i18n.t('{{count}} new requests created', {count}) : i18n.t('No new requests created'));
  } catch (error) {
    if (!isCancelled(error)) dispatch(showErrorToast(messageOf(error), error, failure.type));
  }
};

/** Asks some people to take one shift. Resolves to whether all requests were sent. */
export const createAlertRequests = (userIds: readonly string[], shift: {id: string}) => async (dispatch: Dispatch) => {
  const {request, success, failure} = createAlertRequest;
  dispatch(request());
  const answers = await Promise.allSettled(
    userIds.map(userId => shiftRequestsApi.create(userId, shift.id, REQUEST_TYPE.ALERT)),
  );
  const created = answers.flatMap(answer => (answer.status === 'fulfilled' ? [answer.value[requestsSchemaKey]] : []));
  const failed = answers.find(answer => answer.status === 'rejected');
  if (isCancelled(failed?.reason)) return false;
  // requests that were sent are kept, even if another one has failed
  const records: Records<unknown> = Object.assign({}, ...created);
  if (created.length) dispatch(success({[requestsSchemaKey]: records}));
  if (failed) dispatch(failure(failed.reason));
  showToast(
    failed
      ? i18n.t('Failed to send shift requests')
      : i18n.t('{{count}} shift request(s) sent', {count: userIds.length}),
  );
  return !failed;
};

export const fetchShiftRequests = (shiftId: string) => (dispatch: Dispatch) =>
  callQuietly(dispatch, fetchShiftRequest, () => shiftRequestsApi.shift(shiftId));
