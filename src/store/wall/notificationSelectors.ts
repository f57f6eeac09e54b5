import {createSelector} from 'reselect';
import type {RootState} from '@/store/rootReducer';

export const getNotifications = ({notifications}: RootState) => notifications.notifications;
export const getNotificationsLoading = ({notifications}: RootState) => notifications.loading;
export const getNotificationsError = ({notifications}: RootState) => notifications.loadingError;
export const hasUnreadNotifs = createSelector([getNotifications], list => list.some(({read}) => !read));
export const numberUnreadNotifs = createSelector(
  [getNotifications],
  list => list.filter(({read}) => read === false).length,
);
