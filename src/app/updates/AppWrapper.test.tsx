import {act, render} from '@testing-library/react-native';
import * as updates from '@/platform/services/updates';
import {AppWrapper} from './AppWrapper';

test('newer code starts when somebody comes back after half an hour, and not after a call', async () => {
  jest.useFakeTimers();
  jest.spyOn(updates, 'fetchUpdate').mockImplementation(async report => report('UPDATE_INSTALLED'));
  const restart = jest.spyOn(updates, 'restart').mockResolvedValue();
  render(<AppWrapper>{null}</AppWrapper>);
  await act(() => jest.advanceTimersByTimeAsync(0));
  const {addEventListener} = jest.requireMock('react-native/Libraries/AppState/AppState').default;
  const leaveFor = (minutes: number) => {
    const tell = (state: string) =>
      addEventListener.mock.calls.forEach(([, hear]: [string, typeof tell]) => hear(state));
    tell('background');
    jest.advanceTimersByTime(minutes * 60_000);
    tell('active');
  };
  leaveFor(29);
  expect(restart).not.toHaveBeenCalled();
  leaveFor(31);
  expect(restart).toHaveBeenCalledTimes(1);
});
