import {fireEvent, render, screen, within} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {legacy_createStore as createStore} from 'redux';
import '../../core/i18n';
import {ModalProvider} from '../contextModal';
import {ButtonStatus, RoundedButton} from '../RoundedButton';
import {KitPage} from './KitPage';

test('every control of the kit has a name for those who do not see it', () => {
  render(
    <Provider store={createStore(() => ({}))}>
      <ModalProvider>
        <KitPage />
      </ModalProvider>
    </Provider>,
  );
  const controls = [...screen.getAllByRole('button'), ...screen.getAllByRole('checkbox')];
  const nameless = controls.filter(
    control => !control.props.accessibilityLabel && !within(control).queryAllByText(/\w/).length,
  );
  expect(nameless).toEqual([]);
  for (const field of screen.UNSAFE_getAllByType('TextInput' as never))
    expect(field.props.accessibilityLabel).toBeTruthy();
});

test.each([
  {status: ButtonStatus.PRIMARY, disabled: false, heard: 'onPress'},
  {status: ButtonStatus.REJECTED, disabled: true, heard: undefined},
  {status: ButtonStatus.DISABLED, disabled: false, heard: 'onDisabledPress'},
  {status: ButtonStatus.DISABLED, disabled: true, heard: 'onDisabledPress'},
])('a press on a $status button, disabled $disabled, reaches $heard', ({status, disabled, heard}) => {
  const handlers = {onPress: jest.fn(), onDisabledPress: jest.fn()};
  render(<RoundedButton text="Go" status={status} disabled={disabled} {...handlers} />);
  fireEvent.press(screen.getByText('Go'));
  const called = Object.entries(handlers).flatMap(([name, handler]) => handler.mock.calls.map(() => name));
  expect(called).toEqual(heard ? [heard] : []);
});
