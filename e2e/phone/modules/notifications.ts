import {granted} from './permissions';

export const createNotifications = () => ({
  ExpoNotificationPermissionsModule: {requestPermissionsAsync: granted},
  ExpoPushTokenManager: {getDevicePushTokenAsync: async () => 'push-token'},
  ExpoNotificationsEmitter: {},
  ExpoNotificationsHandlerModule: {},
});
