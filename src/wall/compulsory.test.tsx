import {fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import {Provider} from 'react-redux';
import {ModalRoot} from '@/common/modals/ModalRoot';
import type {OwnUser} from '@/model/user';
import {fetchOwnUser} from '@/store/auth/actions';
import {configureStore, type Store} from '@/store/store';
import {listAnnouncementForUser} from '@/store/wall/actions';
import {sltUserCompulsoryUnackAnnouncements} from '@/store/wall/announcementSelectors';
import {onceAcknowledged} from '@/store/wall/compulsory';
import {startWire} from '@/testing/wire';
import {CompulsoryAnnouncementModal} from './components/CompulsoryAnnouncementModal';

const row = (id: string) => ({id: `row-${id}`, userId: 'u5', announcementId: id, isRead: false, acknowledgedAt: null});
const listOf = (...announcements: string[]) => ({
  body: announcements.map(id => ({
    announcement: {
      id,
      message: `Read ${id}`,
      isCompulsory: true,
      createdAt: `2024-03-0${id}`,
      AnnouncementRecipients: [row(id)],
    },
    count: {announcementId: id, acknowledged: 0, total: 1},
  })),
});
const acknowledged = (id: string) => ({body: {...row(id), acknowledgedAt: '2024-03-05'}});

let wire: Awaited<ReturnType<typeof startWire>>;
let store: Store;
const clockIn = jest.fn();
const pending = () => sltUserCompulsoryUnackAnnouncements(store.getState());
const load = async (...announcements: string[]) => {
  wire.answers['GET /v2/announcement'] = listOf(...announcements);
  store.dispatch(listAnnouncementForUser.request({}));
  await waitFor(() => expect(store.getState().entities.announcements.loading).toBe(false));
};
const acknowledge = () => fireEvent.press(screen.getByRole('checkbox'));

/** Somebody with two announcements to read taps the clock. */
beforeEach(async () => {
  clockIn.mockClear();
  wire = await startWire(
    Object.fromEntries(['1', '2', '3'].map(id => [`PATCH /recipient/row-${id}`, acknowledged(id)])),
  );
  ({store} = configureStore());
  store.dispatch(fetchOwnUser.success({uid: 'u5'} as OwnUser));
  await load('1', '2');
  render(
    <Provider store={store}>
      <ModalRoot components={{COMPULSORY_ANNOUNCEMENT_MODAL: CompulsoryAnnouncementModal}} />
    </Provider>,
  );
  store.dispatch(onceAcknowledged(clockIn));
  await screen.findByText('Read 2');
});
afterEach(() => wire.stop());

test('each is acknowledged, also one that arrives meanwhile, and then the clock goes on', async () => {
  await load('1', '2', '3');
  acknowledge();
  await screen.findByText('Read 3');
  acknowledge();
  await screen.findByText('Read 1');
  expect(clockIn).not.toHaveBeenCalled();
  acknowledge();
  await waitFor(() => expect(store.getState().modal.type).toBeNull());
  expect(clockIn).toHaveBeenCalledTimes(1);
});

test('a refusal is told, and the next tap is sent', async () => {
  const refusal = {status: 500, body: {statusCode: 500, message: 'Try later'}};
  wire.answers['PATCH /recipient/row-2'] = refusal;
  acknowledge();
  acknowledge();
  expect(await screen.findByText('Try later')).toBeVisible();
  expect(wire.calls.filter(({path}) => path === '/recipient/row-2')).toHaveLength(1);
  wire.answers['PATCH /recipient/row-2'] = acknowledged('2');
  acknowledge();
  await screen.findByText('Read 1');
});

test('who closes it does not clock in, also when the answer comes later', async () => {
  await load('2');
  acknowledge();
  fireEvent.press(screen.getByLabelText('Close'));
  await waitFor(() => expect(pending()).toEqual([]));
  expect(clockIn).not.toHaveBeenCalled();
});

test('who closes it and taps the clock of another shift clocks in to that one', async () => {
  await load('2');
  let answer = () => {};
  wire.answers['PATCH /recipient/row-2'] = () =>
    new Promise(resolve => {
      answer = () => resolve(acknowledged('2'));
    });
  acknowledge();
  fireEvent.press(screen.getByLabelText('Close'));
  const clockInElsewhere = jest.fn();
  store.dispatch(onceAcknowledged(clockInElsewhere));
  await screen.findByText('Read 2');
  answer();
  await waitFor(() => expect(clockInElsewhere).toHaveBeenCalledTimes(1));
  expect(clockIn).not.toHaveBeenCalled();
});
