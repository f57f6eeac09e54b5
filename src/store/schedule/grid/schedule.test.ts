import {getDateKey} from '@/core/dates';
import {showOrgDetails} from '@/store/profile/actions';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {openApp} from '@/testing/openApp';
import {setCurrentWeek} from './schedule';
import {sltScheduleWeek, viewPresentWeek} from './viewedWeek';

// Monday, 01:00 in Tokyo
beforeAll(() => void jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2024-03-10T16:00:00Z')));
afterAll(() => jest.restoreAllMocks());

test.each([
  ['has not turned to another week sees the one under way in the organisation', undefined, '2024-03-11'],
  ['has turned to another week stays there', setCurrentWeek('2024-03-18'), '2024-03-18'],
  [
    'has turned back to the present week sees the next one once that has begun',
    setCurrentWeek('2024-03-04', false),
    '2024-03-11',
  ],
])('whoever %s', (_rule, turn, monday) => {
  const {dispatch, getState} = openApp({as: 'manager'});
  dispatch(showOrgDetails.success({timezone: 'Asia/Tokyo'}));
  if (turn) dispatch(turn);
  const before = sltScheduleWeek(getState());
  dispatch(viewPresentWeek(makeOrgMomenttz(getState())));
  const viewed = sltScheduleWeek(getState());
  expect(getDateKey(viewed.start)).toBe(monday);
  // the same week is the same record, so that nothing is loaded a second time
  expect(viewed === before).toBe(getDateKey(before.start) === monday);
});
