import {requestPermission} from '../permissions';

export const getPushToken = async () => {
  if (!(await requestPermission('notifications'))) throw new Error('Notification permission denied');
  return 'browser-push-token';
};
