import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {combineReducers, legacy_createStore as createStore} from 'redux';
import {showErrorToast} from '@/core/errorToast';
import '@/core/i18n';
import {getBugsnag} from '@/core/notify';
import {Cancelled} from '@/core/sessionScope';
import {showToast} from '@/core/toast';
import {errorToast} from '@/store/app/errorToast';
import {TextModal} from '../modals/TextModal';
import {ErrorToast} from './ErrorToast';
import {ToastHost} from './ToastHost';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a toast stays for its time, or until it is pressed away', () => {
  render(<ToastHost />);
  const onClose = jest.fn();
  act(() => showToast('Changes saved.', undefined, onClose));
  act(() => jest.advanceTimersByTime(1999));
  expect(screen.getByText('Changes saved.')).toBeVisible();
  act(() => jest.advanceTimersByTime(1));
  expect(screen.queryByText('Changes saved.')).toBeNull();
  expect(onClose).toHaveBeenCalledTimes(1);

  act(() => showToast('First', 3000, onClose));
  act(() => showToast('Second'));
  expect(screen.queryByText('First')).toBeNull();
  expect(onClose).toHaveBeenCalledTimes(2);
  fireEvent.press(screen.getByText('OK'));
  expect(screen.queryByText('Second')).toBeNull();
});

test('a toast shows above an open modal, and stays when the modal closes', () => {
  const Screen = ({isOpen}: {isOpen: boolean}) => (
    <>
      <ToastHost />
      {isOpen && <TextModal title="Open" closeModal={jest.fn()} />}
    </>
  );
  const view = render(<Screen isOpen />);
  act(() => showToast('Not sent'));
  expect(screen.getAllByText('Not sent')).toHaveLength(1);
  view.rerender(<Screen isOpen={false} />);
  expect(screen.getByText('Not sent')).toBeVisible();
});

test('a toast that nothing can show is reported', () => {
  const report = jest.spyOn(getBugsnag(), 'notify').mockImplementation();
  showToast('Saved');
  expect(report.mock.calls[0]?.[0]).toMatchObject({
    message: expect.stringMatching(/^Tried to show Toast for: Saved but got: /),
  });
});

test('a failure that travels as an error toast is told, also twice, unless its session has ended', () => {
  const store = createStore(combineReducers({errorToast}));
  render(
    <Provider store={store}>
      <ErrorToast />
      <ToastHost />
    </Provider>,
  );
  const fail = (message: string, error: unknown = {}) =>
    act(() => void store.dispatch(showErrorToast(message, error, 'FETCH_FAILURE')));
  for (let time = 0; time < 2; time++) {
    fail('No connection');
    fireEvent.press(screen.getByText('OK'));
    expect(screen.queryByText('No connection')).toBeNull();
  }
  fail('Late', new Cancelled());
  expect(screen.queryByText('Late')).toBeNull();
});
