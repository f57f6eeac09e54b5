import {isCancelled, withinScope} from '@/core/sessionScope';
import {newestFirst, noop} from '@/core/values';
import type {UserNotification} from '@/model/notification';
import {realtimeDatabase} from '@/platform/services/database';
import {sltCurrUserId} from '@/store/auth/selectors';
import type {Dispatch, GetState} from '@/store/storeAccess';
import {
  notificationsLoaded,
  notificationsLoadFailed,
  notificationsLoadStarted,
  notificationsUpdated,
  notificationsUpdateFailed,
  notificationsUpdateStarted,
} from './notifications';
import {getNotifications} from './notificationSelectors';

const MOST = 100;
const placeOf = (uid: string) => `UserNotifications/${uid}`;

export const loadNotifications = () => async (dispatch: Dispatch, getState: GetState) => {
  const uid = sltCurrUserId(getState());
  if (!uid) return;
  dispatch(notificationsLoadStarted());
  try {
    const children = await withinScope(realtimeDatabase.readLast(placeOf(uid), MOST));
    const list = Object.entries(children ?? {}).map(([id, fields]) => ({...(fields as UserNotification), id}));
    dispatch(notificationsLoaded(newestFirst(list)));
  } catch (error) {
    if (!isCancelled(error)) dispatch(notificationsLoadFailed(error));
  }
};

/**
 * Marks all notifications of the signed-in user as read, without waiting for the database. If a mark does not arrive,
 * the user is not told: the next load shows that notification as unread again.
 */
export const markNotificationRead = () => (dispatch: Dispatch, getState: GetState) => {
  const uid = sltCurrUserId(getState());
  const held = getNotifications(getState());
  // with an empty list the state stays as it is: it may say that a load is under way or has failed
  if (!uid || !held.length) return;
  dispatch(notificationsUpdateStarted());
  try {
    const list = held.map(notification => {
      if (notification.read !== false) return notification;
      realtimeDatabase.merge(`${placeOf(uid)}/${notification.id}`, {read: true}).catch(noop);
      return {...notification, read: true};
    });
    dispatch(notificationsUpdated(list));
  } catch (error) {
    dispatch(notificationsUpdateFailed(error));
  }
};
