import {useFocusEffect} from '@react-navigation/native';
import {useCallback} from 'react';
import {useTranslation} from 'react-i18next';
import {FlatList, StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {OnFocusEvents} from '@/common/hooks/focusEvents';
import {useLoadWhenShown} from '@/common/hooks/useLoadWhenShown';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {TabsComponent} from '@/common/layout/TabsComponent';
import {EmptyList} from '@/common/placeholders/EmptyList';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {sltIsManagerOrOwner} from '@/store/auth/selectors';
import {askFor} from '@/store/startUpLoads';
import type {Dispatch} from '@/store/storeAccess';
import {loadNotifications, markNotificationRead} from '@/store/wall/notificationOperations';
import {
  getNotifications,
  getNotificationsError,
  getNotificationsLoading,
  hasUnreadNotifs,
  numberUnreadNotifs,
} from '@/store/wall/notificationSelectors';
import {sltPendingRequestsCount} from '@/store/wall/pendingRequests';
import {NotificationItem} from '../components/NotificationItem';
import {RequestTabContainer} from '../components/RequestTabContainer';

/** The screen behind the bell: notifications, and for managers the requests that they have to decide on. */
export const NotificationListComponent = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const hasUnread = useTypedSelector(hasUnreadNotifs);
  const unread = useTypedSelector(numberUnreadNotifs);
  const isManager = useTypedSelector(sltIsManagerOrOwner);
  const pendingRequests = useTypedSelector(sltPendingRequestsCount);
  // the newest of them may have called the user here
  useLoadWhenShown(
    useCallback(() => dispatch(askFor(['notifications', 'clockRequestsToDecide', 'leaveToDecide'])), [dispatch]),
  );
  const requests = {
    heading: t('Requests'),
    badge: pendingRequests > 0 && <TabBadge count={pendingRequests} />,
    tabComponent: <RequestTabContainer />,
  };
  return (
    <View style={styles.screen}>
      <OnFocusEvents screenName="Notification" />
      <TabsComponent
        tabs={[
          ...(isManager ? [requests] : []),
          {
            heading: t('Notifications'),
            badge: hasUnread && <TabBadge count={unread} />,
            tabComponent: <NotificationTab />,
          },
        ]}
      />
    </View>
  );
};

/** The list of notifications. They count as read once the screen is left. */
const NotificationTab = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const notifications = useTypedSelector(getNotifications);
  const isLoading = useTypedSelector(getNotificationsLoading);
  const hasFailed = Boolean(useTypedSelector(getNotificationsError));
  useFocusEffect(useCallback(() => () => dispatch(markNotificationRead()), [dispatch]));
  const reload = () => {
    dispatch(markNotificationRead());
    void dispatch(loadNotifications());
  };
  return (
    <FlatList
      data={notifications}
      renderItem={({item}) => <NotificationItem item={item} />}
      keyExtractor={({id}) => id}
      refreshing={isLoading && notifications.length > 0}
      onRefresh={reload}
      ListEmptyComponent={
        <EmptyList
          {...{isLoading, hasFailed}}
          retry={reload}
          title={t('You have no notifications.')}
          subtitle={t('You will get notifications for scheduling changes')}
        />
      }
    />
  );
};

const TabBadge = ({count}: {count: number}) => (
  <View style={styles.badge}>
    <Text style={styles.count}>{count > 99 ? '99+' : count}</Text>
  </View>
);

const {color, fontFamily} = theme;
const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: color.white},
  badge: {
    minWidth: 25,
    height: 25,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12.5,
    backgroundColor: color.turquoise,
  },
  count: {fontFamily: fontFamily.bold, fontSize: 10, color: color.white},
});
