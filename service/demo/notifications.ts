import type {Moment} from 'moment';
import {accounts, KOPI} from './people';

/** Each person's feed, as the realtime database holds it. */
export const createNotifications = (now: Moment) => {
  const entry = (hoursAgo: number, title: string, message: string, read = false) => ({
    title,
    message,
    read,
    orgId: KOPI,
    createdAt: now.clone().subtract(hoursAgo, 'hours').toISOString(),
  });
  const createFeed = () => ({
    welcome: entry(50, 'Welcome to Kopi Corner', 'Your shifts and leave are all in here.', true),
    published: entry(26, 'New schedule', 'The schedule of Orchard for this week has been published.'),
    staffing: entry(1, 'Busy day', 'Orchard expects many guests today.'),
  });
  return Object.fromEntries(accounts.flatMap(({uid, memberships}) => (memberships[KOPI] ? [[uid, createFeed()]] : [])));
};
