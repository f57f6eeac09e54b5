import {granted} from './permissions';

export const createNotifications = () => ({
  ExpoNotificationPermissionsModule: {getPermissionsAsync: granted, requestPermissionsAsync: granted},
  ExpoPushTokenManager: {getDevicePushTokenAsync: async () => 'push-token'},
  ExpoNotificationsEmitter: {},
  ExpoNotificationsHandlerModule: {},
  ExpoNotificationScheduler: {},
  ExpoNotificationPresenter: {},
  ExpoNotificationChannelManager: {},
  ExpoNotificationChannelGroupManager: {},
  ExpoNotificationCategoriesModule: {},
  ExpoBackgroundNotificationTasksModule: {},
  ExpoTopicSubscriptionModule: {},
  NotificationsServerRegistrationModule: {},
});
