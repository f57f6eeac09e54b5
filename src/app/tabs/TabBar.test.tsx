import {NavigationContainer} from '@react-navigation/native';
import {fireEvent, render, screen} from '@testing-library/react-native';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';
import {fetchOwnUser, setSessionToken} from '@/store/auth/actions';
import '@/core/i18n';
import {updateScheduledCicoAppTourCurrentStep} from '@/store/onboarding/actions';
import {showOrgDetails} from '@/store/profile/actions';
import {configureStore} from '@/store/store';
import {ManagerTabBar} from './TabBar';

const initialMetrics = {frame: {x: 0, y: 0, width: 390, height: 844}, insets: {top: 0, left: 0, right: 0, bottom: 0}};

test.each([
  ['before it begins, every tab opens', -1, ['StoreFront', 'Daily', 'Schedule', 'Timesheet', 'Profile']],
  ['at its fifth step, only the one that it shows', 5, ['Timesheet']],
])('the tour of the clock: %s', (_case, step, opened) => {
  const {store} = configureStore();
  store.dispatch(setSessionToken({orgId: 'kopi', accessLevel: 'owner', data: ''}));
  store.dispatch(fetchOwnUser.success({uid: 'u1'} as never));
  const flags = {initialAttendanceMethod: 'SCHEDULE', firstSchedulingTrialPublisherId: 'u1'};
  store.dispatch(showOrgDetails.success({id: 'kopi', flags} as never));
  store.dispatch(updateScheduledCicoAppTourCurrentStep(step));

  const navigate = jest.fn();
  const state = {index: 0, routes: [{key: 'daily', name: 'Daily'}]};
  render(
    <NavigationContainer>
      <SafeAreaProvider initialMetrics={initialMetrics}>
        <Provider store={store}>
          <ManagerTabBar navigation={{navigate} as never} state={state as never} />
        </Provider>
      </SafeAreaProvider>
    </NavigationContainer>,
  );
  screen.getAllByRole('button').forEach(button => fireEvent.press(button));
  expect(navigate.mock.calls.flat()).toEqual(opened);
});
