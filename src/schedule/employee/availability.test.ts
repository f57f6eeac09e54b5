/*
 * Checks how an employee's availabilities are picked, saved, listed and deleted, above all when
 * answers get lost or come late. Each test gets a fresh app from `beforeEach`; `app.answers` sets
 * the reply for a method and path, and `app.sent` gives back the bodies that went out. The
 * operations are dispatched as in the app, and their boolean result, the requests and the store
 * are then compared. Within a test the order matters, because replies are replaced between
 * attempts and the store carries over.
 */
import {act, renderHook} from '@testing-library/react-native';
import {getDateKey, makeMomentTzConstructor, momentFromDateKey} from '@/core/dates';
import {endScope} from '@/core/sessionScope';
import {setSessionToken} from '@/store/auth/actions';
import {listDayAvailability} from '@/store/schedule/actions';
import {
  createDayAvailability,
  deleteDayAvailability,
  editDayAvailability,
  listDayAvailabilities,
} from '@/store/schedule/employee/availabilityOperations';
import {findNextUnstatedDay, sltSectionIdsOfDayAvailability} from '@/store/schedule/employee/availabilitySelectors';
import {openApp, type App} from '@/testing/openApp';
import {until} from '@/testing/service';
import {useAvailabilityHours} from './components/availabilityForm';

/**
 * A fixed zone keeps the days and hours independent of the zone of the machine that runs the
 * tests.
 */
const momenttz = makeMomentTzConstructor('Asia/Singapore');

let app: App;
beforeEach(() => {
  app = openApp({as: 'employee'});
});

// The search starts tomorrow: with nothing stated the answer is day 1, not today. It takes the
// first gap, so days 0, 1, 2 and 4 give 3 although day 4 is stated.
test.each([
  [[], 1],
  [[0, 1, 2, 4], 3],
  [[0, 1, 3, 4], 2],
  [[0, 2], 1],
])('with availabilities on the days %j from today, day %d is the next one without', (days, expected) => {
  // Going through the date key drops the time of day before whole days are added.
  const inDays = (count: number) => getDateKey(momentFromDateKey(getDateKey(momenttz())).add(count, 'days'));
  expect(findNextUnstatedDay(days.map(inDays), momenttz)).toBe(inDays(expected));
});

// From 08:00–20:00, a start at 21:00 pushes the end to 20:00 of the next day. An end picked 25
// hours after the start, on the 5th at 22:00, falls back to the 4th. An end equal to the start
// becomes a full 24 hours, not an empty range.
test('the end stays within a day after the start, and the picked hours come back after "all day"', () => {
  const time = (text: string) => momenttz(`2024-03-${text}`);
  const {result} = renderHook(() => useAvailabilityHours(time('04'), {start: time('04 08:00'), end: time('04 20:00')}));
  const shown = () => [result.current.start, result.current.end].map(moment => moment.format('DD HH:mm'));
  act(() => result.current.pickStart(time('04 21:00')));
  expect(shown()).toEqual(['04 21:00', '05 20:00']);
  act(() => result.current.pickEnd(time('05 22:00')));
  expect(shown()).toEqual(['04 21:00', '04 22:00']);
  act(() => result.current.pickEnd(time('04 21:00')));
  expect(shown()).toEqual(['04 21:00', '05 21:00']);
  act(() => result.current.toggleAllDay());
  expect(result.current.availabilityRange).toEqual({start: {hour: 0, minute: 0}, end: {hour: 23, minute: 59}});
  act(() => result.current.toggleAllDay());
  expect(shown()).toEqual(['04 21:00', '05 21:00']);
});

/**
 * An availability as the service returns it. Each link to a section takes the section's id as its
 * own, which is why the links in the store can be looked up by section name further down.
 */
const availability = (...sectionIds: string[]) => ({
  id: 'a',
  availabilityDate: '2024-03-04',
  DayAvailabilitiesToSections: sectionIds.map(sectionId => ({id: sectionId, dayAvailabilityId: 'a', sectionId})),
});
const hours = {start: {hour: 8, minute: 0}, end: {hour: 20, minute: 0}};

test('after a lost answer, only the part that the service has not carried out is sent again', async () => {
  const state = (...availabilityDates: string[]) =>
    app.dispatch(createDayAvailability({availabilityRange: hours, sectionIds: ['orchard'], availabilityDates}));
  app.answers['PUT /day-availabilities/edit/a'] = {body: availability('orchard')};
  // Neither the creation nor the list gets an answer, so the app cannot find out what was saved
  // and has to report a failure.
  app.answers['POST /day-availabilities'] = app.answers['GET /day-availabilities'] = {drop: true};
  expect(await state('2024-03-04', '2024-03-05')).toBe(false);
  // Now the list shows the 4th as saved. The second attempt therefore creates just the 5th and
  // sends the 4th as an edit.
  app.answers['GET /day-availabilities'] = {body: [availability('orchard')]};
  app.answers['POST /day-availabilities'] = {body: [{...availability('orchard'), id: 'b'}]};
  expect(await state('2024-03-04', '2024-03-05')).toBe(true);
  // The empty object demands nothing of the first body, but the array still fixes the number of
  // creations at two.
  expect(app.sent('POST /day-availabilities')).toMatchObject([{}, {availabilityDates: ['2024-03-05']}]);
  // the hours may have been changed between the two attempts
  expect(app.sent('PUT /day-availabilities/edit/a')).toEqual([{availabilityRange: hours, sectionIds: ['orchard']}]);
  // the answer is lost, but the list shows that the service has saved it: there is no failure to tell of
  app.toasts.length = 0;
  app.answers['POST /day-availabilities'] = {drop: true};
  app.answers['GET /day-availabilities'] = {body: [{...availability('orchard'), availabilityDate: '2024-03-06'}]};
  expect([await state('2024-03-06'), app.toasts]).toEqual([true, []]);
  // the list, too, comes only with the next attempt
  app.answers['GET /day-availabilities'] = {drop: true};
  expect(await state('2024-03-07')).toBe(false);
  app.answers['GET /day-availabilities'] = {body: [{...availability('orchard'), availabilityDate: '2024-03-07'}]};
  // The four creations are two from the first pair of attempts, one for the 6th and one for the
  // failed attempt on the 7th. The repeat for the 7th finds it in the list and adds none.
  expect([await state('2024-03-07'), app.sent('POST /day-availabilities').length]).toEqual([true, 4]);

  // The reply removes itself when used, so it serves a single call. A deletion whose answer is
  // lost must still end as done, with the entry gone from the store.
  app.answers['DELETE /day-availabilities/destroy/a'] = () => {
    delete app.answers['DELETE /day-availabilities/destroy/a'];
    return {drop: true};
  };
  expect(await app.dispatch(deleteDayAvailability('a'))).toBe(true);
  expect(Object.keys(app.getState().entities.dayAvailabilities.list)).toEqual([]);
});

/**
 * Reads the state anew at each call, so it can be compared before and after an edit.
 */
const sectionsOf = (id: string) => sltSectionIdsOfDayAvailability(app.getState(), {id});

test('a section that was removed from an availability also leaves the store', async () => {
  app.answers['GET /day-availabilities'] = {body: [availability('orchard', 'bugis')]};
  app.answers['PUT /day-availabilities/edit/a'] = {body: availability('bugis')};
  await app.dispatch(listDayAvailabilities({from: '2024-03-04', to: '2024-03-10'}));
  expect(sectionsOf('a')).toEqual(['orchard', 'bugis']);
  await app.dispatch(editDayAvailability('a', {availabilityRange: hours, sectionIds: ['bugis']}));
  expect(sectionsOf('a')).toEqual(['bugis']);
  // The link itself must go too: merging the edited availability into the store would leave
  // `orchard` behind.
  expect(Object.keys(app.getState().entities.dayAvailabilities.dayAvailabilitiesToSections)).toEqual(['bugis']);
});

test('the availabilities of the section that was asked for last are shown, even if its answer comes first', async () => {
  const answerLate = app.holdAnswer('GET /day-availabilities', {body: [availability('orchard')]});
  const ask = (sectionId: string) => app.dispatch(listDayAvailabilities({from: 'x', to: 'y', sectionId}));
  const late = ask('orchard');
  // The first request must be out before the reply is replaced, or it would receive the empty list
  // meant for `bugis`.
  await until(() => app.calls.length === 1);
  app.answers['GET /day-availabilities'] = {body: []};
  await ask('bugis');
  answerLate();
  await late;
  expect(app.getState().entities.dayAvailabilities).toMatchObject({list: {}, loading: false});
});

test('an availability that is sent again just before its employee turns to another organisation is not sent to that', async () => {
  // Puts the store in the state after a failed list, so that the creation asks for the list before
  // it sends anything.
  app.dispatch(listDayAvailability.failure(new Error()));
  app.holdAnswer('GET /day-availabilities', {});
  const sent = app.dispatch(
    createDayAvailability({availabilityRange: hours, sectionIds: [], availabilityDates: ['2024-03-04']}),
  );
  await until(() => app.calls.length === 1);
  // The session ends while the list is still awaited, and the next organisation's token follows.
  // The held answer is never released here, so `sent` has to settle without it, as false and with
  // no creation sent under the new token.
  endScope();
  app.dispatch(setSessionToken({orgId: 'matcha', accessLevel: 'employee', data: 'next-token'}));
  expect(await sent).toBe(false);
  expect(app.sent('POST /day-availabilities')).toEqual([]);
});
