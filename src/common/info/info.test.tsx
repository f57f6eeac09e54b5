import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {momentutc} from '@/core/dates';
import '@/core/i18n';
import {press, see} from '@/testing/screen';
import {Text} from '../Text';
import {NotificationCounterBadge} from './NotificationCounterBadge';
import {StopWatch} from './StopWatch';
import {TabsComponent} from './TabsComponent';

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

test('tabs change by a press or a swipe; a disabled tab can’t be pressed', () => {
  const places: number[] = [];
  const tabs = ['First', 'Second', 'Third'].map(heading => ({
    heading,
    tabComponent: <Text>{`${heading} page`}</Text>,
    disabled: heading === 'Second',
  }));
  render(<TabsComponent tabs={tabs} onChangeTab={({i}) => places.push(i)} />);
  const pages = screen.getByText('First page').parent!.parent!;
  fireEvent(pages, 'layout', {nativeEvent: {layout: {width: 300}}});
  const scrollTo = (x: number, width = 300) =>
    fireEvent.scroll(pages, {nativeEvent: {contentOffset: {x}, layoutMeasurement: {width}}});
  press('Second');
  press('First');
  [150, 290, 300].forEach(x => scrollTo(x));
  // another screen covers it
  scrollTo(0, 0);
  expect(places).toEqual([2]);
  press('First');
  expect(places).toEqual([2, 0]);
});
