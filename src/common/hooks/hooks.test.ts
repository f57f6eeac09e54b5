import {renderHook, act} from '@testing-library/react-native';
import {useOnConditionListener, useOnFalseListener} from './conditionListeners';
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

test('a delay starts again when its length changes', () => {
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
