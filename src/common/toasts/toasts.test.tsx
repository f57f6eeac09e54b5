import {act, render, screen} from '@testing-library/react-native';
import {showErrorToast} from '@/core/errorToast';
import {getBugsnag} from '@/core/notify';
import {Cancelled} from '@/core/sessionScope';
import {showToast} from '@/core/toast';
import {openApp} from '@/testing/openApp';
import {dontSee, press, see} from '@/testing/screen';
import {TextModal} from '../modals/TextModal';
import {ErrorToast} from './ErrorToast';
import {ToastHost} from './ToastHost';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a toast closes after its time, or at a press', () => {
  render(<ToastHost />);
  const onClose = jest.fn();
  act(() => showToast('Changes saved.', undefined, onClose));
  act(() => jest.advanceTimersByTime(1999));
  see('Changes saved.');
  act(() => jest.advanceTimersByTime(1));
  dontSee('Changes saved.');
  expect(onClose).toHaveBeenCalledTimes(1);

  act(() => showToast('First', 3000, onClose));
  act(() => showToast('Second'));
  dontSee('First');
  expect(onClose).toHaveBeenCalledTimes(2);
  press('OK');
  dontSee('Second');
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
  see('Not sent');
});

test('a toast without a host is reported', () => {
  const report = jest.spyOn(getBugsnag(), 'notify').mockImplementation();
  showToast('Saved');
  expect(report.mock.calls[0]?.[0]).toMatchObject({
    message: expect.stringMatching(/^Tried to show Toast for: Saved but got: /),
  });
});

test('the error toast of a failed action is shown each time, unless its session has ended', () => {
  const {dispatch, show} = openApp();
  show(
    <>
      <ErrorToast />
      <ToastHost />
    </>,
  );
  const fail = (message: string, error: unknown = {}) => dispatch(showErrorToast(message, error, 'FETCH_FAILURE'));
  for (let time = 0; time < 2; time++) {
    fail('No connection');
    press('OK');
    dontSee('No connection');
  }
  fail('Late', new Cancelled());
  dontSee('Late');
});
