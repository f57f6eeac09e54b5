/*
 * Tests the employee's schedule from the screens down to the requests that leave the app. Most
 * tests set the wire's answers by method and path, act through a real store, and then look at the
 * screen, the state or the recorded calls. Answers can be replaced in the middle of a test, which
 * stands for the service changing while the app still shows an older list. The grouping of shifts,
 * the search for the next unstated day and the hours hook are called directly.
 */
import {NavigationContainer} from '@react-navigation/native';
import {act, fireEvent, render, renderHook, screen, waitFor} from '@testing-library/react-native';
import type {ReactElement} from 'react';
import {Provider} from 'react-redux';
import {configureStore, type Store} from '../app/store';
import {fetchOwnUser, setSessionToken} from '../auth/state/actions';
import {getDateKey, getNextWeekStart, makeMomentTzConstructor, momentFromDateKey} from '../core/dates';
import {startWire, until, type Call} from '../testing/wire';
import {useAvailabilityHours} from './components/availabilityForm';
import {RequestContainer} from './screens/employee/RequestContainer';
import {ShiftContainer} from './screens/employee/ShiftContainer';
import {editDayAvailability, listDayAvailabilities} from './state/availabilityOperations';
import {findNextUnstatedDay, sltSectionIdsOfDayAvailability} from './state/availabilitySelectors';
import {batch} from './state/batches';

/**
 * The times below are built in this zone, and the tests look for the same hours on the screen:
 * at(1, 12) to at(1, 14) must read "12:00 - 14:00".
 */
const momenttz = makeMomentTzConstructor('Asia/Singapore');
/**
 * Counted from the current date, so the shifts lie ahead whenever the tests run. ShiftContainer
 * also names the next week among those that are open at first, so its rows can be ticked without
 * unfolding anything.
 */
const nextMonday = getNextWeekStart(momenttz);
/** A day of next week, in Singapore. */
const at = (day: number, hour: number) => momenttz(getDateKey(nextMonday)).add(day, 'days').hour(hour).toISOString();

/**
 * Both are set up anew before each test, so no answers, recorded calls or state carry over from
 * one to the next.
 */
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
/**
 * Calls the handler that pulling down the list would call. The lookup throws unless exactly one
 * element has refreshing set to false, so the list has to be idle at this point.
 */
const refresh = () => act(async () => screen.UNSAFE_getByProps({refreshing: false}).props.onRefresh());
const tick = (time: string) => fireEvent.press(screen.getByRole('checkbox', {name: time}));
/** What was asked for beside the calls that every sign-in makes. */
const callsTo = (path: string) => wire.calls.filter(call => call.path.startsWith(path));
const bodies = (method: string, path: string) =>
  callsTo(path)
    .filter(call => call.method === method)
    .map(({body}) => body);

/**
 * A two-hour request on the second day of next week, not answered yet. The taker becomes the user
 * of its single slot; null leaves the slot free.
 */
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

test('when a shift was taken meanwhile, the other answers stay and can be sent', async () => {
  wire.answers['GET /requests'] = {body: [request('a', 9), request('b', 12), request('c', 15)]};
  wire.answers['PATCH /requests'] = {status: 400, body: {statusCode: 400, message: 'This shift has been taken'}};
  show(<RequestContainer />);
  await refresh();
  await waitFor(() => tick('12:00 - 14:00'));
  // The order of the ticks matters: b was ticked first and a second, and the first body is
  // expected to list them so. The request c is ticked and unticked again, and must not be sent.
  tick('09:00 - 11:00');
  tick('15:00 - 17:00');
  tick('15:00 - 17:00');
  // Set before the press, so that whatever is loaded after the refusal finds b taken and c gone.
  // The test doesn't refresh by itself: the row at 12:00 has to disappear as a result of the
  // failed send.
  wire.answers['GET /requests'] = {body: [request('a', 9), request('b', 12, 'somebody')]};
  fireEvent.press(screen.getByText('Send'));
  await waitFor(() => expect(screen.queryAllByText(/12:00/).length).toBe(0));

  const accepted = {...request('a', 9), availability: 'ACCEPTED'};
  wire.answers['PATCH /requests'] = {body: [accepted]};
  fireEvent.press(screen.getByText('Send'));
  await until(() => store.getState().requests.requests[0]?.availability === 'ACCEPTED');
  const answer = (id: string) => ({id, availability: 'ACCEPTED'});
  // The first send held b and a. After the refusal the tick on a has survived without being
  // pressed again, and the second send holds a alone.
  expect(bodies('PATCH', '/requests')).toEqual([{requests: [answer('b'), answer('a')]}, {requests: [answer('a')]}]);
  fireEvent.press(screen.getByText('Send'));
  expect(bodies('PATCH', '/requests')).toHaveLength(2);
});

/**
 * A four-hour shift on the first day of next week, whose slot belongs to the signed-in user and is
 * unread. The slot's id differs from the shift's, so a mix-up of the two would show in what is
 * sent.
 */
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
  // The shift b vanishes while it is ticked. Its id must then be missing from what is sent, though
  // the user never unticked it.
  wire.answers['GET /v2/shifts'] = {body: [shift('a', 8), shift('c', 18)]};
  await refresh();
  await waitFor(() => expect(screen.queryAllByText(/13:00/).length).toBe(0));

  // The first press meets the status 500 and must leave the ticks as they are. The second press
  // succeeds, and its body is expected to equal the first.
  fireEvent.press(screen.getByText('Acknowledge Shifts'));
  await until(() => bodies('PATCH', '/shiftslots').length === 1);
  wire.answers['PATCH /shiftslots'] = {body: {}};
  fireEvent.press(screen.getByText('Acknowledge Shifts'));
  await waitFor(() => expect(screen.queryAllByRole('checkbox').length).toBe(0));
  // The slots come in the order of the ticks, c before a, and not in the order of the list.
  const sent = {readUpdates: ['slot-c', 'slot-a'], reset: false};
  expect(bodies('PATCH', '/shiftslots')).toEqual([sent, sent]);
});

test('a shift stands under the day on which it begins where the organisation is', () => {
  // At 04:30 UTC on 4 March it is 23:30 on 3 March in New York, five hours behind. The day is
  // therefore the third, while the week stays the one that the item names, even though that starts
  // a day later.
  const lateOnSunday = {timeStart: '2024-03-04T04:30:00Z', sectionId: 's', weekStart: '2024-03-04'};
  const {weeks, sectionsPerDay} = batch([lateOnSunday], item => item, makeMomentTzConstructor('America/New_York'));
  expect(weeks).toEqual([{weekStart: '2024-03-04', days: ['2024-03-03']}]);
  expect(sectionsPerDay).toEqual({'2024-03-03': {s: [lateOnSunday]}});
});

// The search starts tomorrow: with nothing stated the answer is 1, not 0. Otherwise it is the
// first gap, so 0, 1, 3, 4 gives 2 and not 5.
test.each([
  [[], 1],
  [[0, 1, 2, 4], 3],
  [[0, 1, 3, 4], 2],
  [[0, 2], 1],
])('with something stated for the days %j from today, day %d is the next without', (days, expected) => {
  const inDays = (count: number) => getDateKey(momentFromDateKey(getDateKey(momenttz())).add(count, 'days'));
  expect(findNextUnstatedDay(days.map(inDays), momenttz)).toBe(inDays(expected));
});

test('the end follows the start by a day at most, and the picked hours come back after "all day"', () => {
  const time = (text: string) => momenttz(`2024-03-${text}`);
  // The hook starts with 08:00 to 20:00 on 4 March. Each step below builds on the hours that the
  // one before it left.
  const {result} = renderHook(() => useAvailabilityHours(time('04'), {start: time('04 08:00'), end: time('04 20:00')}));
  const shown = () => [result.current.start, result.current.end].map(moment => moment.format('DD HH:mm'));
  // A start at 21:00 lies after the end at 20:00, so the end moves to 20:00 on the next day.
  act(() => result.current.pickStart(time('04 21:00')));
  expect(shown()).toEqual(['04 21:00', '05 20:00']);
  // 22:00 on the fifth would be 25 hours after the start, so the end falls back to 22:00 on the
  // fourth.
  act(() => result.current.pickEnd(time('05 22:00')));
  expect(shown()).toEqual(['04 21:00', '04 22:00']);
  // An end equal to the start doesn't make an empty range but a full day, up to 21:00 on the
  // fifth.
  act(() => result.current.pickEnd(time('04 21:00')));
  expect(shown()).toEqual(['04 21:00', '05 21:00']);
  act(() => result.current.toggleAllDay());
  // All day runs from 0:00 to 23:59. The range that is sent holds plain hours and minutes, without
  // a date.
  expect(result.current.availabilityRange).toEqual({start: {hour: 0, minute: 0}, end: {hour: 23, minute: 59}});
  act(() => result.current.toggleAllDay());
  expect(shown()).toEqual(['04 21:00', '05 21:00']);
});

/**
 * Each link to a section takes the section's id as its own, so the keys of the link table can be
 * compared with section ids directly.
 */
const availability = (...sectionIds: string[]) => ({
  id: 'a',
  availabilityDate: '2024-03-04',
  DayAvailabilitiesToSections: sectionIds.map(sectionId => ({id: sectionId, dayAvailabilityId: 'a', sectionId})),
});
const sectionsOf = (id: string) => sltSectionIdsOfDayAvailability(store.getState(), {id});

test('a section that an availability no longer covers is forgotten', async () => {
  wire.answers['GET /day-availabilities'] = {body: [availability('orchard', 'bugis')]};
  wire.answers['PUT /day-availabilities/edit/a'] = {body: availability('bugis')};
  await store.dispatch(listDayAvailabilities({from: '2024-03-04', to: '2024-03-10'}));
  expect(sectionsOf('a')).toEqual(['orchard', 'bugis']);
  const hours = {start: {hour: 8, minute: 0}, end: {hour: 20, minute: 0}};
  await store.dispatch(editDayAvailability('a', {availabilityRange: hours, sectionIds: ['bugis']}));
  expect(sectionsOf('a')).toEqual(['bugis']);
  // Looks at the table of links itself, since the selector's result alone wouldn't show whether
  // the link to the dropped section was left behind in the store.
  expect(Object.keys(store.getState().entities.dayAvailabilities.dayAvailabilitiesToSections)).toEqual(['bugis']);
});

test('of two sections asked for one after the other, the last one is shown', async () => {
  // Replaced by the resolver of the pending promise once the handler for the first request runs.
  // Until then, calling it releases nothing.
  let answerLate = () => {};
  wire.answers['GET /day-availabilities'] = async ({path}: Call) => {
    if (path.includes('bugis')) return {body: []};
    await new Promise<void>(resolve => (answerLate = resolve));
    return {body: [availability('orchard')]};
  };
  const ask = (sectionId: string) => store.dispatch(listDayAvailabilities({from: 'x', to: 'y', sectionId}));
  const late = ask('orchard');
  // The first request must have reached the wire before the second is made. Then bugis is answered
  // at once, and the answer for orchard is let go only after that, so the answers arrive in the
  // opposite order to the questions.
  await until(() => callsTo('/day-availabilities').length === 1);
  await ask('bugis');
  answerLate();
  await late;
  expect(store.getState().entities.dayAvailabilities).toMatchObject({list: {}, loading: false});
});
