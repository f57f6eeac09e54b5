import {render} from '@testing-library/react-native';
import {press} from '@/testing/screen';
import {ButtonStatus, RoundedButton} from './RoundedButton';

test.each([
  {status: ButtonStatus.PRIMARY, disabled: false, heard: 'onPress'},
  {status: ButtonStatus.REJECTED, disabled: true, heard: undefined},
  {status: ButtonStatus.DISABLED, disabled: false, heard: 'onDisabledPress'},
  {status: ButtonStatus.DISABLED, disabled: true, heard: 'onDisabledPress'},
])('a press on a $status button, disabled $disabled, reaches $heard', ({status, disabled, heard}) => {
  const handlers = {onPress: jest.fn(), onDisabledPress: jest.fn()};
  render(<RoundedButton text="Go" status={status} disabled={disabled} {...handlers} />);
  press('Go');
  const called = Object.entries(handlers).flatMap(([name, handler]) => handler.mock.calls.map(() => name));
  expect(called).toEqual(heard ? [heard] : []);
});
