import {act, renderHook} from '@testing-library/react-native';
import {phone} from '@/platform/browserPhone';
import {PositionErrorCode} from '@/platform/positionError';
import {useWatchPosition} from './useWatchPosition';

const settled = () => act(() => new Promise(resolve => setTimeout(resolve)));

test('the position is watched only once, however often the watch is started, until it is stopped or fails', async () => {
  const heard: unknown[] = [];
  const {result, unmount} = renderHook(() =>
    useWatchPosition({
      onWatchStartSuccess: ({latitude}) => heard.push(latitude),
      onWatchStartError: ({message}) => heard.push(message),
      onWatchStopSuccess: () => heard.push('stopped'),
    }),
  );
  const start = () => act(() => result.current[0]());
  const stop = () => act(() => result.current[1]());
  const expectHeard = (...expected: unknown[]) => expect(heard.splice(0)).toEqual(expected);

  stop();
  expectHeard();
  start();
  start();
  await settled();
  expectHeard(1.3048);
  act(() => phone.set({position: null}));
  expectHeard();
  act(() => phone.set({position: {latitude: 2}}));
  expectHeard(2);
  stop();
  act(() => phone.set({position: {latitude: 3}}));
  expectHeard('stopped');

  start();
  await settled();
  expectHeard(3);
  act(() => phone.set({permissions: {location: 'denied'}}));
  expectHeard('stopped', 'Location permission denied');
  expect(result.current[2]).toBe(false);

  phone.set({permissions: {location: 'granted'}});
  start();
  unmount();
  await settled();
  expectHeard('stopped');
});

test('who gets no position within half a minute is told, and can try again', async () => {
  jest.useFakeTimers();
  phone.set({position: null});
  const onWatchStartError = jest.fn();
  const {result} = renderHook(() => useWatchPosition({onWatchStartError}));
  const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
  act(() => result.current[0]());
  await pass(29);
  expect(onWatchStartError).not.toHaveBeenCalled();
  await pass(1);
  expect(onWatchStartError).toHaveBeenCalledWith(expect.objectContaining({code: PositionErrorCode.TIMEOUT}));
  expect(result.current[2]).toBe(false);

  act(() => result.current[0]());
  await pass(20);
  act(() => phone.set({position: {latitude: 2, longitude: 3}}));
  await pass(60);
  expect(result.current[2]).toBe(true);
});
