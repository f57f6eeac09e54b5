import {createAction} from '@reduxjs/toolkit';
import type {Action} from 'redux';
import type {UserNotification} from '@/model/notification';
import type {WorkMoreRequest} from '@/model/workMoreRequest';
import {fetchPendingWorkMoreRequests} from '@/store/timesheet/requests/workMoreRequestActions';

interface NotificationsState {
  /** Newest first. */
  readonly notifications: readonly UserNotification[];
  readonly pendingWorkMoreRequests: readonly WorkMoreRequest[];
  readonly loading: boolean;
  readonly loadingError: unknown;
  readonly updating: boolean;
  readonly updateError: unknown;
}

const failed = (error: unknown) => ({payload: undefined, error});
export const notificationsLoadStarted = createAction('NOTIFICATIONS_LOADING');
export const notificationsLoaded = createAction<readonly UserNotification[]>('NOTIFICATIONS_LOAD_SUCCESS');
export const notificationsLoadFailed = createAction('NOTIFICATIONS_LOAD_ERROR', failed);
export const notificationsUpdateStarted = createAction('NOTIFICATIONS_UPDATING');
export const notificationsUpdated = createAction<readonly UserNotification[]>('NOTIFICATIONS_UPDATE_SUCCESS');
export const notificationsUpdateFailed = createAction('NOTIFICATIONS_UPDATE_ERROR', failed);

const idle = {loading: false, loadingError: null, updating: false, updateError: null};
const initialState: NotificationsState = {notifications: [], pendingWorkMoreRequests: [], ...idle};

export const notifications = (state = initialState, action: Action): NotificationsState => {
  const {request, success, failure} = fetchPendingWorkMoreRequests;
  if (notificationsLoadStarted.match(action) || request.match(action)) return {...state, ...idle, loading: true};
  if (notificationsLoaded.match(action) || notificationsUpdated.match(action))
    return {...state, ...idle, notifications: action.payload};
  if (notificationsLoadFailed.match(action)) return {...state, ...idle, loadingError: action.error};
  if (notificationsUpdateStarted.match(action)) return {...state, ...idle, updating: true};
  if (notificationsUpdateFailed.match(action)) return {...state, ...idle, updateError: action.error};
  if (success.match(action)) return {...state, ...idle, pendingWorkMoreRequests: action.payload};
  if (failure.match(action)) return {...state, ...idle, loadingError: action.payload};
  return state;
};
