import {getDevicePushTokenAsync} from 'expo-notifications';

/** The token under which push messages reach this phone. */
export const getPushToken = async () => String((await getDevicePushTokenAsync()).data);
