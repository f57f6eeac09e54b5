/*
 * Presses each tab of the manager's bar in turn, with the organisation and step of the scheduled
 * clock tour put into the store first, and checks which presses lead to navigation.
 */
import {fireEvent, screen} from '@testing-library/react-native';
import {ManagerTabRoutes} from '@/store/navigation/routes';
import {updateScheduledCicoAppTourCurrentStep} from '@/store/onboarding/actions';
import {showOrgDetails} from '@/store/profile/actions';
import {openApp} from '@/testing/openApp';
import {ManagerTabBar} from './TabBar';

test.each([
  ['before it begins, every tab opens', -1, ['StoreFront', 'Daily', 'Schedule', 'Timesheet', 'Profile']],
  ['at its fifth step, only the one that it shows', 5, ['Timesheet']],
])('the tour of the clock: %s', (_case, step, opened) => {
  const {dispatch, show} = openApp({as: 'owner'});
  const flags = {initialAttendanceMethod: 'SCHEDULE', firstSchedulingTrialPublisherId: 'me'};
  dispatch(showOrgDetails.success({id: 'kopi', flags} as never));
  dispatch(updateScheduledCicoAppTourCurrentStep(step));

  const navigate = jest.fn();
  const state = {index: 0, routes: Object.values(ManagerTabRoutes).map(name => ({key: name, name}))};
  show(<ManagerTabBar navigation={{navigate} as never} state={state as never} />);
  screen.getAllByRole('tab').forEach(tab => fireEvent.press(tab));
  // Each call passes one route name, so flat() gives the names in the order of the presses; a tab
  // that navigated twice would appear twice.
  expect(navigate.mock.calls.flat()).toEqual(opened);
});
