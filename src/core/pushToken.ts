import {getPlatform} from '@/platform/platform';
import {getPushToken} from '@/platform/services/push';
import {notify} from './notify';

/**
 * Returns the phone's push token, or nothing when the user or the phone doesn't give it. An iPhone's token is Apple's,
 * and of no use to the service, which sends through Google's messaging. So iPhones send none, and nobody is asked.
 */
export const getMessagingToken = async () => {
  if (getPlatform() === 'ios') return undefined;
  try {
    return await getPushToken();
  } catch (error) {
    notify(error, {errorClass: 'FirebaseTokenError', context: 'Permission Denied / Authentication Failed'});
    return undefined;
  }
};
