import {NavigationContainer} from '@react-navigation/native';
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native';
import type {ReactElement} from 'react';
import {Provider} from 'react-redux';
import {getDateKey, getNextWeekStart, makeMomentTzConstructor} from '@/core/dates';
import {fetchOwnUser, setSessionToken} from '@/store/auth/actions';
import {batch, sltIsRequestsLoading} from '@/store/schedule/employee/batches';
import {fetchShiftAvailabilityRequests, updateShiftAvailabilityRequests} from '@/store/schedule/employee/requests';
import {fetchAllShiftsForSelf} from '@/store/schedule/shifts/shiftOperations';
import {configureStore, type Store} from '@/store/store';
import {startWire, until} from '@/testing/wire';
import {RequestContainer} from './screens/RequestContainer';
import {ShiftContainer} from './screens/ShiftContainer';

const momenttz = makeMomentTzConstructor('Asia/Singapore');
const nextMonday = getNextWeekStart(momenttz);
/** An hour on a day of next week, in Singapore. */
const at = (day: number, hour: number) => momenttz(getDateKey(nextMonday)).add(day, 'days').hour(hour).toISOString();

let wire: Awaited<ReturnType<typeof startWire>>;
let store: Store;
beforeEach(async () => {
  wire = await startWire();
  ({store} = configureStore());
  store.dispatch(setSessionToken({orgId: 'kopi', accessLevel: 'employee', data: ''}));
  store.dispatch(fetchOwnUser.success({uid: 'me'} as Parameters<typeof fetchOwnUser.success>[0]));
});
afterEach(() => wire.stop());

const show = (tab: ReactElement) =>
  render(
    <Provider store={store}>
      <NavigationContainer>{tab}</NavigationContainer>
    </Provider>,
  );
const refresh = () => act(async () => screen.UNSAFE_getByProps({refreshing: false}).props.onRefresh());
const tick = (time: string) => fireEvent.press(screen.getByRole('checkbox', {name: time}));
/** The calls to one path: every sign-in makes others too. */
const callsTo = (path: string) => wire.calls.filter(call => call.path.startsWith(path));
const bodies = (method: string, path: string) =>
  callsTo(path)
    .filter(call => call.method === method)
    .map(({body}) => body);

const request = (id: string, hour: number, taker: string | null = null) => ({
  id,
  type: 'normal',
  availability: 'UNRESPONDED',
  sectionId: 'orchard',
  Shift: {
    timeStart: at(1, hour),
    timeEnd: at(1, hour + 2),
    Week: {start: getDateKey(nextMonday)},
    ShiftSlots: [{userId: taker}],
  },
});

test('when somebody takes or moves one of the ticked shifts, the other ticks stay and can be sent', async () => {
  wire.answers['GET /requests'] = {body: [request('a', 9), request('b', 12), request('c', 15), request('d', 18)]};
  wire.answers['PATCH /requests'] = {status: 400, body: {statusCode: 400, message: 'This shift has been taken'}};
  show(<RequestContainer />);
  await refresh();
  await waitFor(() => tick('12:00 - 14:00'));
  tick('09:00 - 11:00');
  tick('15:00 - 17:00');
  tick('15:00 - 17:00');
  wire.answers['GET /requests'] = {body: [request('a', 9), request('b', 12), request('d', 20)]};
  tick('18:00 - 20:00');
  await refresh();
  await waitFor(() =>
    expect(screen.queryAllByRole('checkbox', {name: '20:00 - 22:00', checked: false}).length).toBe(1),
  );
  wire.answers['GET /requests'] = {body: [request('a', 9), request('b', 12, 'somebody')]};
  fireEvent.press(screen.getByText('Send'));
  await waitFor(() => expect(screen.queryAllByText(/12:00/).length).toBe(0));

  const accepted = {...request('a', 9), availability: 'ACCEPTED'};
  wire.answers['PATCH /requests'] = {body: [accepted]};
  fireEvent.press(screen.getByText('Send'));
  await until(() => store.getState().requests.requests[0]?.availability === 'ACCEPTED');
  const answer = (id: string) => ({id, availability: 'ACCEPTED'});
  expect(bodies('PATCH', '/requests')).toEqual([{requests: [answer('b'), answer('a')]}, {requests: [answer('a')]}]);
  fireEvent.press(screen.getByText('Send'));
  expect(bodies('PATCH', '/requests')).toHaveLength(2);
});

test('a list that was requested before a shift was accepted does not undo that', async () => {
  const accepted = {...request('a', 9), availability: 'ACCEPTED'};
  let answerLate = () => {};
  wire.answers['GET /requests'] = async () => {
    wire.answers['GET /requests'] = {body: [accepted]};
    await new Promise<void>(resolve => (answerLate = resolve));
    return {body: [request('a', 9)]};
  };
  wire.answers['PATCH /requests'] = {body: [accepted]};
  store.dispatch(fetchShiftAvailabilityRequests.request());
  await until(() => callsTo('/requests').length === 1);
  const requests = [{id: 'a', availability: 'ACCEPTED'}] as const;
  store.dispatch(updateShiftAvailabilityRequests.request({requests, clearChangedRequestMap: answerLate}));
  await until(() => callsTo('/requests').length === 3 && !sltIsRequestsLoading(store.getState()));
  expect(store.getState().requests.requests).toEqual([accepted]);
});

const shift = (id: string, hour: number) => {
  const times = {timeStart: at(0, hour), timeEnd: at(0, hour + 4)};
  const slot = {id: `slot-${id}`, shiftId: id, userId: 'me', roleId: 'cook', read: null, ...times};
  return {
    id,
    organisationId: 'kopi',
    sectionId: 'orchard',
    weekId: 'w',
    ...times,
    Week: {id: 'w', start: getDateKey(nextMonday)},
    ShiftSlots: [slot],
  };
};

test('ticked shifts stay ticked until the service knows that they were seen; one that was taken away is gone', async () => {
  wire.answers['GET /v2/shifts'] = {body: [shift('a', 8), shift('b', 13), shift('c', 18)]};
  wire.answers['PATCH /shiftslots'] = {status: 500, body: {statusCode: 500, message: 'Later'}};
  show(<ShiftContainer />);
  await refresh();
  await waitFor(() => tick('18:00 - 22:00'));
  tick('13:00 - 17:00');
  tick('08:00 - 12:00');
  wire.answers['GET /v2/shifts'] = {body: [shift('a', 8), shift('c', 18)]};
  await refresh();
  await waitFor(() => expect(screen.queryAllByText(/13:00/).length).toBe(0));

  fireEvent.press(screen.getByText('Acknowledge Shifts'));
  await until(() => bodies('PATCH', '/shiftslots').length === 1);
  wire.answers['PATCH /shiftslots'] = {body: {}};
  await waitFor(() => {
    // the button does nothing until the first answer has come
    fireEvent.press(screen.getByText('Acknowledge Shifts'));
    expect(screen.queryAllByRole('checkbox').length).toBe(0);
  });
  const sent = {readUpdates: ['slot-c', 'slot-a'], reset: false};
  expect(bodies('PATCH', '/shiftslots')).toEqual([sent, sent]);

  // the manager has changed the shifts: the employee has to acknowledge them again
  await refresh();
  await waitFor(() => expect(screen.queryAllByRole('checkbox', {checked: false}).length).toBe(2));
});

test('a list of shifts that arrives after a newer one is dropped', async () => {
  let answerLate = () => {};
  wire.answers['GET /v2/shifts'] = async () => {
    wire.answers['GET /v2/shifts'] = {body: [shift('new', 8)]};
    await new Promise<void>(resolve => (answerLate = resolve));
    return {body: [shift('old', 8)]};
  };
  const late = store.dispatch(fetchAllShiftsForSelf('me'));
  await until(() => callsTo('/v2/shifts').length === 1);
  await store.dispatch(fetchAllShiftsForSelf('me'));
  answerLate();
  await late;
  expect(store.getState().entities.shifts).toMatchObject({ownShiftIds: ['new'], isFetching: false});
});

test('a shift stands under the day on which it begins where the organisation is', () => {
  const lateOnSunday = {timeStart: '2024-03-04T04:30:00Z', sectionId: 's', weekStart: '2024-03-04'};
  const {weeks, sectionsPerDay} = batch([lateOnSunday], item => item, makeMomentTzConstructor('America/New_York'));
  expect(weeks).toEqual([{weekStart: '2024-03-04', days: ['2024-03-03']}]);
  expect(sectionsPerDay).toEqual({'2024-03-03': {s: [lateOnSunday]}});
});
