import {getDevicePushTokenAsync, setNotificationHandler} from 'expo-notifications';
import {requestPermission} from '../permissions';

// While the app is open, the phone shows a message only if told to. One without a text is not meant for people.
setNotificationHandler({
  handleNotification: async ({request: {content}}) => {
    const isShown = Boolean(content.title || content.body);
    return {shouldShowBanner: isShown, shouldShowList: isShown, shouldPlaySound: isShown, shouldSetBadge: false};
  },
});

/** The token under which push messages reach this phone. Asks for the permission first. */
export const getPushToken = async () => {
  await requestPermission('notifications');
  return String((await getDevicePushTokenAsync()).data);
};
