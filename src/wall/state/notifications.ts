import {createAction} from '@reduxjs/toolkit';
import type {Action} from 'redux';
import {createSelector} from 'reselect';
import type {RootState} from '../../app/rootReducer';
import type {Dispatch, GetState} from '../../app/store';
import {sltCurrUserId} from '../../auth/state/selectors';
import {isCancelled, withinScope} from '../../core/sessionScope';
import {by, noop} from '../../core/values';
import {realtimeDatabase} from '../../platform/database';
import type {WorkMoreRequest} from '../../store/entities/workMoreRequests';
import {fetchPendingWorkMoreRequests} from '../../timesheet/state/workMoreRequestActions';

export const NAME = 'notifications';

export interface UserNotification {
  id: string;
  title: string;
  message: string;
  createdAt: string | number;
  read?: boolean;
  /** The organisation that it is about. */
  orgId?: string;
}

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
const loadStarted = createAction('NOTIFICATIONS_LOADING');
const loaded = createAction<readonly UserNotification[]>('NOTIFICATIONS_LOAD_SUCCESS');
const loadFailed = createAction('NOTIFICATIONS_LOAD_ERROR', failed);
const updateStarted = createAction('NOTIFICATIONS_UPDATING');
const updated = createAction<readonly UserNotification[]>('NOTIFICATIONS_UPDATE_SUCCESS');
const updateFailed = createAction('NOTIFICATIONS_UPDATE_ERROR', failed);

const idle = {loading: false, loadingError: null, updating: false, updateError: null};
const initialState: NotificationsState = {notifications: [], pendingWorkMoreRequests: [], ...idle};

export const notifications = (state = initialState, action: Action): NotificationsState => {
  const {request, success, failure} = fetchPendingWorkMoreRequests;
  if (loadStarted.match(action) || request.match(action)) return {...state, ...idle, loading: true};
  if (loaded.match(action) || updated.match(action)) return {...state, ...idle, notifications: action.payload};
  if (loadFailed.match(action)) return {...state, ...idle, loadingError: action.error};
  if (updateStarted.match(action)) return {...state, ...idle, updating: true};
  if (updateFailed.match(action)) return {...state, ...idle, updateError: action.error};
  if (success.match(action)) return {...state, ...idle, pendingWorkMoreRequests: action.payload};
  if (failure.match(action)) return {...state, ...idle, loadingError: action.payload};
  return state;
};

export const getNotifications = ({notifications}: RootState) => notifications.notifications;
export const getNotificationsLoading = ({notifications}: RootState) => notifications.loading;
export const getNotificationsError = ({notifications}: RootState) => notifications.loadingError;
export const hasUnreadNotifs = createSelector([getNotifications], list => list.some(({read}) => !read));
export const numberUnreadNotifs = createSelector(
  [getNotifications],
  list => list.filter(({read}) => read === false).length,
);

const MOST = 100;
const placeOf = (uid: string) => `UserNotifications/${uid}`;
const byAge = by<UserNotification>(({createdAt}) => createdAt);

export const loadNotifications = () => async (dispatch: Dispatch, getState: GetState) => {
  const uid = sltCurrUserId(getState());
  if (!uid) return;
  dispatch(loadStarted());
  try {
    const children = await withinScope(realtimeDatabase.readLast(placeOf(uid), MOST));
    const list = Object.entries(children ?? {}).map(([id, fields]) => ({...(fields as UserNotification), id}));
    dispatch(loaded(list.sort((a, b) => byAge(b, a))));
  } catch (error) {
    if (!isCancelled(error)) dispatch(loadFailed(error));
  }
};

/**
 * Marks the feed of whoever is signed in now as read, at once: nobody needs to hear that a mark did not arrive,
 * and the next load brings the notification back as unread.
 */
export const markNotificationRead = () => (dispatch: Dispatch, getState: GetState) => {
  const uid = sltCurrUserId(getState());
  const held = getNotifications(getState());
  // without any, a load that is under way or has failed stays known as such
  if (!uid || !held.length) return;
  dispatch(updateStarted());
  try {
    const list = held.map(notification => {
      if (notification.read !== false) return notification;
      realtimeDatabase.merge(`${placeOf(uid)}/${notification.id}`, {read: true}).catch(noop);
      return {...notification, read: true};
    });
    dispatch(updated(list));
  } catch (error) {
    dispatch(updateFailed(error));
  }
};
