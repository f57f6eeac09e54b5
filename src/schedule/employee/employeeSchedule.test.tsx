/*
 * Runs the employee's schedule screens and their store against a fake service. A test sets what
 * the service answers to a route, acts through the screen or by dispatching, and then checks the
 * display, the state or the requests sent. Much of it concerns timing: ticks must survive a reload
 * or a refused update, and late answers must not overwrite newer data. Answers can be replaced in
 * the middle of a test, so the order of those assignments and the taps matters.
 */
import {act, fireEvent, screen, waitFor} from '@testing-library/react-native';
import {getDateKey, getNextWeekStart, makeMomentTzConstructor} from '@/core/dates';
import {fetchOwnUser} from '@/store/auth/actions';
import {fetchShiftAvailabilityRequests, updateShiftAvailabilityRequests} from '@/store/schedule/employee/requests';
import {batch, sltIsRequestsLoading} from '@/store/schedule/employee/shiftBatches';
import {fetchAllShiftsForSelf} from '@/store/schedule/shifts/shiftOperations';
import {fetchSections, listSectionUsers} from '@/store/sections/actions';
import {openApp, type App} from '@/testing/openApp';
import {dontSee, press, see} from '@/testing/screen';
import {refusal, until} from '@/testing/service';
import {RequestContainer} from './screens/RequestContainer';
import {ScheduleRootComponent} from './screens/ScheduleRootComponent';
import {ShiftContainer} from './screens/ShiftContainer';

/**
 * Singapore has no clock changes, so 09:00 there is 01:00 UTC on any date, and the hours given to
 * at() can be expected again in the check box labels.
 */
const momenttz = makeMomentTzConstructor('Asia/Singapore');
const nextMonday = getNextWeekStart(momenttz);
/** An hour on a day of next week, in Singapore. */
const at = (day: number, hour: number) => momenttz(getDateKey(nextMonday)).add(day, 'days').hour(hour).toISOString();

let app: App;
// A new app for each test keeps the answers and the record of sent requests from carrying over.
beforeEach(() => {
  app = openApp({as: 'employee'});
});

/**
 * Calls the list's refresh handler directly. It looks for refreshing: false, so it throws if the
 * list is still loading.
 */
const refresh = () => act(async () => screen.UNSAFE_getByProps({refreshing: false}).props.onRefresh());
/**
 * Finds a box by its label, the shift's hours, and throws if there is none. Inside waitFor it is
 * therefore retried until the row appears and then presses once.
 */
const tick = (time: string) => fireEvent.press(screen.getByRole('checkbox', {name: time}));

/**
 * A two-hour request for next Tuesday. A null taker leaves its only slot open; a name fills it.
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

test('when somebody takes or moves one of the ticked shifts, the other ticks stay and can be sent', async () => {
  // A request whose shift has no Week. Ticking it below shows that it is listed all the same.
  const ofDeletedWeek = {...request('c', 15), Shift: {...request('c', 15).Shift, Week: null}};
  app.answers['GET /requests'] = {body: [request('a', 9), request('b', 12), ofDeletedWeek, request('d', 18)]};
  app.answers['PATCH /requests'] = refusal(400, 'This shift has been taken');
  app.openScreen(RequestContainer);
  await refresh();
  await waitFor(() => tick('12:00 - 14:00'));
  // The order of taps is b, a, c, and c is then taken back. The order matters for the request
  // checked further down.
  tick('09:00 - 11:00');
  tick('15:00 - 17:00');
  tick('15:00 - 17:00');
  // Changes only what the next load will bring. The 18:00 box ticked below still comes from the
  // old list.
  app.answers['GET /requests'] = {body: [request('a', 9), request('b', 12), request('d', 20)]};
  tick('18:00 - 20:00');
  await refresh();
  // Request d has moved from 18:00 to 20:00, so its tick was for other hours and must be gone.
  await waitFor(() =>
    expect(screen.queryAllByRole('checkbox', {name: '20:00 - 22:00', checked: false}).length).toBe(1),
  );
  // Nothing in the test reloads the list after the refused update, so b can only disappear if the
  // app fetches the list again by itself.
  app.answers['GET /requests'] = {body: [request('a', 9), request('b', 12, 'somebody')]};
  press('Send');
  await waitFor(() => dontSee(/12:00/));

  const accepted = {...request('a', 9), availability: 'ACCEPTED'};
  app.answers['PATCH /requests'] = {body: [accepted]};
  press('Send');
  await until(() => app.getState().requests.requests[0]?.availability === 'ACCEPTED');
  const answer = (id: string) => ({id, availability: 'ACCEPTED'});
  // The first request holds b before a, as they were tapped, without c and d. The second holds a
  // alone: its tick outlived the refusal, while b was dropped because its seat was filled.
  expect(app.sent('PATCH /requests')).toEqual([{requests: [answer('b'), answer('a')]}, {requests: [answer('a')]}]);
  // No change is pending any more, so a further press must send nothing.
  press('Send');
  expect(app.sent('PATCH /requests')).toHaveLength(2);

  // The one request left has no open seat, which has to count as an empty list.
  app.answers['GET /requests'] = {body: [request('b', 12, 'somebody')]};
  await refresh();
  await waitFor(() => see('No pending requests'));
});

test('a list that was requested before a shift was accepted does not undo that', async () => {
  const accepted = {...request('a', 9), availability: 'ACCEPTED'};
  // Holds back the answer to the first load, in which the shift is not accepted yet, until
  // answerLate is called.
  const answerLate = app.holdAnswer('GET /requests', {body: [request('a', 9)]});
  app.answers['PATCH /requests'] = {body: [accepted]};
  app.dispatch(fetchShiftAvailabilityRequests.request());
  await until(() => app.sent('GET /requests').length === 1);
  // The load that follows the update gets the accepted request, unlike the one still held.
  app.answers['GET /requests'] = {body: [accepted]};
  const requests = [{id: 'a', availability: 'ACCEPTED'}] as const;
  // The callback meant for clearing the ticks releases the old list here, so that it arrives while
  // the update is being handled.
  app.dispatch(updateShiftAvailabilityRequests.request({requests, clearChangedRequestMap: answerLate}));
  await until(() => app.sent('GET /requests').length === 2 && !sltIsRequestsLoading(app.getState()));
  expect(app.getState().requests.requests).toEqual([accepted]);
});

/**
 * A four-hour shift on next Monday with a single slot of the user's. Its read is null, so it shows
 * a box and not a mark.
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

test('ticked shifts stay ticked until they are acknowledged, except one that was taken away', async () => {
  app.answers['GET /v2/shifts'] = {body: [shift('a', 8), shift('b', 13), shift('c', 18)]};
  app.answers['PATCH /shiftslots'] = refusal(500, 'Later');
  app.openScreen(ShiftContainer);
  await refresh();
  await waitFor(() => tick('18:00 - 22:00'));
  tick('13:00 - 17:00');
  tick('08:00 - 12:00');
  // Shift b is gone from the next load, although it was ticked.
  app.answers['GET /v2/shifts'] = {body: [shift('a', 8), shift('c', 18)]};
  await refresh();
  await waitFor(() => dontSee(/13:00/));

  press('Acknowledge Shifts');
  // Waits until the update that will be refused has gone out before the answer is switched to a
  // success.
  await until(() => app.sent('PATCH /shiftslots').length === 1);
  app.answers['PATCH /shiftslots'] = {body: {}};
  await waitFor(() => {
    // the button does nothing until the first answer has come
    press('Acknowledge Shifts');
    // Acknowledged slots show marks, so no check box may remain. Until then waitFor presses the
    // button again on each try.
    expect(screen.queryAllByRole('checkbox').length).toBe(0);
  });
  // The slots follow the order of the taps, c before a, without b. Two equal requests show that
  // the refusal kept the ticks and that the repeated presses sent nothing extra.
  const sent = {readUpdates: ['slot-c', 'slot-a'], reset: false};
  expect(app.sent('PATCH /shiftslots')).toEqual([sent, sent]);

  // the manager has changed the shifts: the employee has to acknowledge them again
  await refresh();
  // The service still returns both slots with read as null, so the boxes come back, and they must
  // come back unticked.
  await waitFor(() => expect(screen.queryAllByRole('checkbox', {checked: false}).length).toBe(2));
});

test('a part-timer’s tabs don’t wait for the staff list', () => {
  const orgUser = {contractType: 'parttime'};
  // Fills the store with just the user, a section and the user's membership of it; no staff list
  // is loaded. The casts allow payloads with only the fields needed here. The tabs have to be
  // there at once, since see is not wrapped in a wait.
  app.dispatch(fetchOwnUser.success({uid: 'me', orgUser} as never));
  app.dispatch(fetchSections.success({Sections: {orchard: {id: 'orchard', organisationId: 'kopi'}}} as never));
  app.dispatch(listSectionUsers.success({SectionUsers: {m: {id: 'm', userId: 'me', sectionId: 'orchard'}}} as never));
  app.openScreen(ScheduleRootComponent);
  see('Available Shifts', 'My Availabilities');
});

test('a list of shifts that arrives after a newer one is dropped', async () => {
  const answerLate = app.holdAnswer('GET /v2/shifts', {body: [shift('old', 8)]});
  // This load starts first but is held. The second one is awaited to its end before answerLate
  // lets the first finish.
  const late = app.dispatch(fetchAllShiftsForSelf('me'));
  await until(() => app.sent('GET /v2/shifts').length === 1);
  app.answers['GET /v2/shifts'] = {body: [shift('new', 8)]};
  await app.dispatch(fetchAllShiftsForSelf('me'));
  answerLate();
  await late;
  // The newer list stays, and isFetching must be false even though the late answer was dropped.
  expect(app.getState().entities.shifts).toMatchObject({ownShiftIds: ['new'], isFetching: false});
});

test('a shift is listed under the day on which it begins in the organisation’s time zone', () => {
  // In New York, five hours behind UTC on this date, the shift begins at 23:30 on Sunday 3 March.
  const lateOnSunday = {timeStart: '2024-03-04T04:30:00Z', sectionId: 's', weekStart: '2024-03-04'};
  const {weeks, sectionsPerDay} = batch([lateOnSunday], item => item, makeMomentTzConstructor('America/New_York'));
  // The day comes from the local start, the week from the item's own weekStart. The Sunday
  // therefore stands under the week of 4 March, although it lies before that date.
  expect(weeks).toEqual([{weekStart: '2024-03-04', days: ['2024-03-03']}]);
  expect(sectionsPerDay).toEqual({'2024-03-03': {s: [lateOnSunday]}});
});
