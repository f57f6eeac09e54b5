import {getDevicePushTokenAsync} from 'expo-notifications';
import {requestPermission} from '../permissions';

/** The token under which push messages reach this phone. Asks for the permission first. */
export const getPushToken = async () => {
  await requestPermission('notifications');
  return String((await getDevicePushTokenAsync()).data);
};
