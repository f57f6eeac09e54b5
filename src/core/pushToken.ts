import {getPushToken} from '@/platform/services/push';
import {notify} from './notify';

/** Returns the phone's push token, or nothing when the user or the phone doesn't give it. */
export const getMessagingToken = async () => {
  try {
    return await getPushToken();
  } catch (error) {
    notify(error, {errorClass: 'FirebaseTokenError', context: 'Permission Denied / Authentication Failed'});
    return undefined;
  }
};
