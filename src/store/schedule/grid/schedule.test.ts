import type {Action} from 'redux';
import {showOrgDetails} from '@/store/profile/actions';
import type {RootState} from '@/store/rootReducer';
import {schedule, setCurrentWeek} from './schedule';
import {sltScheduleWeek} from './viewedWeek';

const open = schedule(undefined, {type: 'Start'});
const inTokyo = showOrgDetails.success({timezone: 'Asia/Tokyo'});

// Monday, 01:00 in Tokyo
beforeAll(() => void jest.useFakeTimers({now: Date.parse('2024-03-10T16:00:00Z')}));
afterAll(() => jest.useRealTimers());

test.each<[rule: string, actions: readonly Action[], monday: string]>([
  ['begins with the week under way in the organisation', [inTokyo], '2024-03-11'],
  ['stays where somebody turned to', [inTokyo, setCurrentWeek('2024-03-18'), inTokyo], '2024-03-18'],
  ['goes on from a week that was the present one', [setCurrentWeek('2024-03-04', false), inTokyo], '2024-03-11'],
])('the schedule %s', (_rule, actions, monday) => {
  expect(actions.reduce(schedule, open).monday).toBe(monday);
});

test('an organisation in the phone’s week leaves the week as it is, so that nothing is loaded a second time', () => {
  jest.setSystemTime(Date.parse('2024-03-13T12:00:00Z')); // a Wednesday everywhere
  const weekIn = (state: typeof open) => sltScheduleWeek({schedule: state} as RootState);
  expect(weekIn(schedule(open, inTokyo))).toBe(weekIn(open));
});
