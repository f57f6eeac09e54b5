import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {momentutc} from '@/core/dates';
import '@/core/i18n';
import {see} from '@/testing/screen';
import {NotificationCounterBadge} from './NotificationCounterBadge';
import {StopWatch} from './StopWatch';

describe('a stopwatch', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());
  const wait = (minutes: number) => act(() => jest.advanceTimersByTime(minutes * 60_000));

  test('keeps counting, and catches up after the app was in the background', () => {
    const {addEventListener} = jest.requireMock('react-native/Libraries/AppState/AppState').default;
    const {unmount} = render(<StopWatch timeStart={momentutc().subtract(65, 'minutes')} />);
    see('01h 05m');
    wait(1);
    see('01h 06m');
    jest.setSystemTime(Date.now() + 10 * 60_000);
    act(() => addEventListener.mock.lastCall[1]('active'));
    see('01h 16m');
    unmount();
    expect(jest.getTimerCount()).toBe(0);
  });

  test('starts at zero on a phone whose clock is slow', () => {
    render(<StopWatch timeStart={momentutc().add(20, 'seconds')} />);
    see('00h 00m');
  });

  test('stops at a press, and goes on from there', () => {
    render(<StopWatch isClickable timeStart={momentutc()} />);
    fireEvent.press(screen.getByRole('button'));
    wait(5);
    fireEvent.press(screen.getByRole('button'));
    wait(2);
    see('00h 02m');
  });
});

test.each([
  [{count: 0}, null],
  [{count: 5}, '5'],
  [{count: 150}, '99+'],
  [{count: 150, maxCount: 0}, '150'],
])('a badge for %o shows %s', (counts, text) => {
  render(<NotificationCounterBadge {...counts} />);
  if (text) see(text);
  else expect(screen.toJSON()).toBeNull();
});
