import {hasPermission} from './permissions';

export const getPushToken = async () => {
  if (!(await hasPermission('notifications'))) throw new Error('Notification permission denied');
  return 'browser-push-token';
};
