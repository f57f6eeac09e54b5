import type {UserNotification} from '@/model/notification';
import {accounts, KOPI} from './people';
import {hoursFrom} from './times';

/** Each person's notifications by their ids, as the realtime database holds them. */
export const createNotifications = (now: Date) => {
  const entry = (hoursAgo: number, title: string, message: string, read = false): Omit<UserNotification, 'id'> => ({
    title,
    message,
    read,
    orgId: KOPI,
    createdAt: hoursFrom(now, -hoursAgo),
  });
  const createFeed = () => ({
    welcome: entry(50, 'Welcome to Kopi Corner', 'Your shifts and leave are all in here.', true),
    published: entry(26, 'New schedule', 'The schedule of Orchard for this week has been published.'),
    staffing: entry(1, 'Busy day', 'Orchard expects many guests today.'),
  });
  return Object.fromEntries(accounts.flatMap(({uid, memberships}) => (memberships[KOPI] ? [[uid, createFeed()]] : [])));
};
