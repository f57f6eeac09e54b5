import {getDateKey} from '@/core/dates';
import {showOrgDetails} from '@/store/profile/actions';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {openApp} from '@/testing/openApp';
import {sltScheduleWeek, viewPresentWeek, viewWeekOf} from './viewedWeek';

afterEach(() => jest.restoreAllMocks());

test.each([
  ['has not turned to another week', [], '2024-03-11'],
  ['has turned back to the present week', ['2024-03-14', '2024-03-06'], '2024-03-11'],
  ['has turned to another week', ['2024-03-20'], '2024-03-18'],
])('on Monday, the schedule of who %s', (_who, turns, monday) => {
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2024-03-06T04:00:00Z'));
  const {dispatch, getState} = openApp({as: 'manager'});
  dispatch(showOrgDetails.success({timezone: 'Asia/Tokyo'}));
  const come = () => {
    const before = sltScheduleWeek(getState());
    dispatch(viewPresentWeek(makeOrgMomenttz(getState())));
    const viewed = sltScheduleWeek(getState());
    // the same week is the same record, so that nothing is loaded a second time
    expect(viewed === before).toBe(getDateKey(viewed.start) === getDateKey(before.start));
    return getDateKey(viewed.start);
  };
  expect(come()).toBe('2024-03-04');
  turns.forEach(day => dispatch(viewWeekOf(day)));
  clock.mockReturnValue(Date.parse('2024-03-10T16:00:00Z')); // 01:00 in Tokyo
  expect(come()).toBe(monday);
});
