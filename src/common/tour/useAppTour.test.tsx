import {act} from '@testing-library/react-native';
import {View, type HostComponent} from 'react-native';
import {AttendanceMethods} from '@/model/section';
import {onBackPress} from '@/platform/backButton';
import {updateAppTourCurrentStep, updateCanStartAppTour} from '@/store/onboarding/actions';
import {fetchOrgs, showOrgDetails} from '@/store/profile/actions';
import {openApp} from '@/testing/openApp';
import {dontSee, see} from '@/testing/screen';
import {Text} from '../Text';
import {TourProvider} from './TourProvider';
import {TourTooltip} from './TourTooltip';
import {TourZone} from './TourZone';
import {useAppTour, useDisableAndroidBackOnAppTour} from './useAppTour';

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

/** An owner on the basic tour. */
const start = () => {
  const {dispatch, show} = openApp({as: 'owner'});
  dispatch(fetchOrgs.success([{id: 'kopi', name: 'Kopi Corner'}] as never));
  dispatch(showOrgDetails.success({flags: {initialAttendanceMethod: AttendanceMethods.AUTO_APPROVE}}));
  dispatch(updateCanStartAppTour(true));
  dispatch(updateAppTourCurrentStep(4));
  const page = (drawing = 0) => (
    <TourProvider Tooltip={TourTooltip}>
      <Screen step={4} drawing={drawing} />
      <Screen step={5} />
    </TourProvider>
  );
  const {rerender} = show(page());
  return {
    wait: (time: number) => act(() => jest.advanceTimersByTime(time)),
    goTo: (step: number) => dispatch(updateAppTourCurrentStep(step)),
    draw: (drawing: number) => rerender(page(drawing)),
  };
};

test('a step appears once its screen has settled, and goes when the tour moves on', () => {
  const {wait, goTo, draw} = start();
  wait(500);
  draw(1);
  wait(799);
  dontSee('Step 4');
  wait(1);
  see('Step 4');
  goTo(5);
  dontSee(/Step/);
  wait(800);
  see('Step 5');
});

test('the back key does nothing while the tour runs', () => {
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
