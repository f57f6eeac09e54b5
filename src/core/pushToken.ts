import {getPushToken} from '@/platform/services/push';
import {notify} from './notify';

/** The phone's push token, or nothing when it can't be had. */
export const getMessagingToken = async () => {
  try {
    return await getPushToken();
  } catch (error) {
    notify(error, {errorClass: 'FirebaseTokenError', context: 'Permission Denied / Authentication Failed'});
    return undefined;
  }
};
