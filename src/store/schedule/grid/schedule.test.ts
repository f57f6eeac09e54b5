import type {Action} from 'redux';
import {getDateKey} from '@/core/dates';
import {showOrgDetails} from '@/store/profile/actions';
import {loadNextScheduleWeek, schedule} from './schedule';

const inTokyo = showOrgDetails.success({timezone: 'Asia/Tokyo'});

test.each<[rule: string, actions: readonly Action[], monday: string]>([
  ['begins with the week under way in the organisation', [inTokyo], '2024-03-11'],
  ['stays where somebody turned to', [inTokyo, loadNextScheduleWeek(), inTokyo], '2024-03-18'],
])('the schedule %s', (_rule, actions, monday) => {
  // Monday, 01:00 in Tokyo
  jest.useFakeTimers({now: Date.parse('2024-03-10T16:00:00Z')});
  const {current} = actions.reduce(schedule, schedule(undefined, {type: 'Start'}));
  jest.useRealTimers();
  expect([current && getDateKey(current.start), current?.end.diff(current.start, 'days')]).toEqual([monday, 6]);
});
