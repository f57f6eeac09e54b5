import {renderHook, act} from '@testing-library/react-native';
import {makeMomentTzConstructor} from '../../core/dates';
import {useOnConditionListener, useOnFalseListener} from './changes';
import {checkIsLockedTz, checkIsLockedUtc} from './lockDate';
import {fractionDisplayFormatter, padZeroesMacAddress, trimString} from './texts';
import {useDelayState} from './useDelayState';

const isHigh = (value?: unknown) => Number(value) > 2;

test.each([
  ['a condition that comes to hold', useOnConditionListener, [1, 3, 4, 1, 5], [3, 5]],
  ['a condition that holds at first', useOnConditionListener, [3, 3], [3]],
  [
    'a value that turns false',
    (value: unknown, _predicate: unknown, callback: () => void) => useOnFalseListener(value, callback),
    [false, undefined, false, true, false, false],
    [false],
  ],
])('hears of %s', (_name, useListener, values, expected) => {
  const heard: unknown[] = [];
  const {rerender} = renderHook((value: unknown) => useListener(value, isHigh, () => void heard.push(value)), {
    initialProps: values[0],
  });
  values.slice(1).forEach(rerender);
  expect(heard).toEqual(expected);
});

test('a delay starts anew with another length', () => {
  jest.useFakeTimers();
  const {result, rerender} = renderHook(useDelayState, {initialProps: 10_000});
  const wait = (time: number) => act(() => jest.advanceTimersByTime(time));
  wait(9999);
  rerender(15_000);
  wait(14_999);
  expect(result.current).toBe(false);
  wait(1);
  expect(result.current).toBe(true);
  jest.useRealTimers();
});

test.each([
  // a day's end in the organisation's zone, wherever the phone is
  ['Asia/Singapore', '2023-05-31', '2023-05-31T23:59', true],
  ['Asia/Singapore', '2023-05-31', '2023-06-01T00:00', false],
  ['America/New_York', '2023-05-31', '2023-05-31T23:59', true],
  ['Asia/Singapore', '2023-05-30T16:00:00Z', '2023-05-31T23:59', true],
  ['Asia/Singapore', '2023-05-31T16:00:00Z', '2023-06-01T09:00', true],
  ['Asia/Singapore', null, '2023-05-31T09:00', false],
])('%s, locked until %s: %s', (zone, lockDate, time, isLocked) => {
  expect(checkIsLockedTz(lockDate, makeMomentTzConstructor(zone)(time))).toBe(isLocked);
});

test.each([
  ['2023-05-31', '2023-05-31', true],
  ['2023-05-31', '2023-06-01', false],
  [undefined, '2023-05-31', false],
])('days locked until %s: %s', (lockDate, day, isLocked) => {
  expect(checkIsLockedUtc(lockDate, day)).toBe(isLocked);
});

test('texts', () => {
  expect(trimString('0123456789', 8)).toBe('01234...');
  expect(trimString('0123456789', 10)).toBe('0123456789');
  expect(padZeroesMacAddress('a:b:cc:')).toBe('0a:0b:cc:0');
  expect(fractionDisplayFormatter(3, 5)).toBe('3/5');
  expect(fractionDisplayFormatter(3, 5, '', true)).toBe('3 / 5');
});
