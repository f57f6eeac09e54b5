import '@/core/i18n';
import {NavigationContainer} from '@react-navigation/native';
import {act, render, screen} from '@testing-library/react-native';
import {View, type HostComponent} from 'react-native';
import {Provider} from 'react-redux';
import {legacy_createStore as createStore} from 'redux';
import {AttendanceMethods} from '@/model/section';
import {ACCESS_LEVELS} from '@/model/user';
import {onBackPress} from '@/platform/backButton';
import {Text} from '../Text';
import {TourProvider} from './TourProvider';
import {TourTooltip} from './TourTooltip';
import {TourZone} from './TourZone';
import {useAppTour, useDisableAndroidBackOnAppTour} from './useAppTour';

/** An owner on the basic tour. */
const at = (currentStep: number) => ({
  session: {token: {accessLevel: ACCESS_LEVELS.OWNER}},
  profile: {orgs: {'kopi-corner': {}}},
  entities: {
    organisationDetail: {data: {flags: {initialAttendanceMethod: AttendanceMethods.AUTO_APPROVE}}},
    appTour: {currentStep, canStartAppTour: true},
    scheduledCicoAppTour: {currentStep: -1},
    fixedCicoAppTour: {currentStep: -1},
    assignShiftAppTour: {currentStep: -1},
  },
});

const Screen = ({step}: {step: number; drawing?: number}) => {
  useAppTour(step);
  useDisableAndroidBackOnAppTour();
  return (
    <TourZone zone={step} isTourGuide text={`Step ${step}`}>
      <Text>Control</Text>
    </TourZone>
  );
};

beforeEach(() => {
  jest.useFakeTimers();
  // nothing is laid out in a test
  jest
    .mocked((View as unknown as {prototype: InstanceType<HostComponent<object>>}).prototype.measureLayout)
    .mockImplementation((_stage, report) => report(0, 0, 100, 44));
});
afterEach(() => jest.useRealTimers());

const start = () => {
  const store = createStore((state = at(4), action: {type: string; step?: number}) =>
    action.step === undefined ? state : at(action.step),
  );
  const page = (drawing = 0) => (
    <NavigationContainer>
      <Provider store={store}>
        <TourProvider Tooltip={TourTooltip}>
          <Screen step={4} drawing={drawing} />
          <Screen step={5} />
        </TourProvider>
      </Provider>
    </NavigationContainer>
  );
  const {rerender} = render(page());
  return {
    wait: (time: number) => act(() => jest.advanceTimersByTime(time)),
    goTo: (step: number) => act(() => void store.dispatch({type: 'Go', step})),
    draw: (drawing: number) => rerender(page(drawing)),
  };
};

test('a step is shown once its screen rests, until the tour goes on', () => {
  const {wait, goTo, draw} = start();
  wait(500);
  draw(1);
  wait(799);
  expect(screen.queryByText('Step 4')).toBeNull();
  wait(1);
  expect(screen.getByText('Step 4')).toBeVisible();
  goTo(5);
  expect(screen.queryByText(/Step/)).toBeNull();
  wait(800);
  expect(screen.getByText('Step 5')).toBeVisible();
});

test('the back key is taken while the tour runs', () => {
  const leave = jest.fn(() => true);
  const stopListening = onBackPress(leave);
  const {goTo} = start();
  act(() => window.phone.press('back'));
  expect(leave).not.toHaveBeenCalled();
  goTo(-1);
  act(() => window.phone.press('back'));
  expect(leave).toHaveBeenCalledTimes(1);
  stopListening();
});
