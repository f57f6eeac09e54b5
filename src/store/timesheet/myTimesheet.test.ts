import {sltErrorToast} from '@/store/app/selectors';
import {fetchEars} from '@/store/daily/editAttendanceOperations';
import type {RootState} from '@/store/rootReducer';
import {openApp, type App} from '@/testing/openApp';
import {refusal, until} from '@/testing/service';
import {fetchOrgWorkMoreRequests} from './actions';
import {getHours, getHoursAndMinutes} from './hours';
import * as mine from './myTimesheet';
import {fetchMyTimesheet} from './myTimesheetOperations';
import {getSortedMyTimesheet, getUserTimesheetSummary, sltMyTimesheet} from './myTimesheetSelectors';

let app: App;
beforeEach(() => {
  // the organisation is in Singapore until another place is known
  app = openApp({as: 'employee'});
});

const shift = (id: string, timeStart: string, slot: object = {}) => ({
  id,
  timeStart,
  ShiftSlots: [
    {id, shiftId: id, userId: 'me', organisationId: 'kopi', timeStart, ShiftRecord: {id, shiftSlotId: id}, ...slot},
  ],
});
const hours = (basic: number) => ({basic, overtime: 1.5, weekend: 0, event: 0, breakTime: 1});
const reply = (basic: number, Shifts: object[] = [], list: object = {}) => ({
  Timesheets: {actual: {aggregate: hours(basic), list}, scheduled: {aggregate: hours(0), list: {}}},
  Shifts,
});
const week = {startDate: '2024-03-04', endDate: '2024-03-10'};
const range = {from: week.startDate, to: week.endDate};
const shownHours = (state: RootState) => {
  const summary = getUserTimesheetSummary(state);
  return summary && getHours(summary).actualHours;
};

test.each([
  [7.5, 7, 30],
  [1.999, 2, 0],
  [0.25, 0, 15],
  [0, 0, 0],
])('%d hours are %d h %d m', (duration, whole, minutes) => {
  expect(getHoursAndMinutes(duration)).toEqual({hours: whole, minutes});
});

test('hours are shown only for the days for which they were loaded', async () => {
  const answerLate = app.holdAnswer('GET /v2/timesheets/me?from=2024-03-04&to=2024-03-10', {body: reply(40)});
  app.answers['GET /v2/timesheets/me?from=2024-03-11&to=2024-03-17'] = {body: reply(8)};
  app.dispatch(mine.updateMyTimesheetDates(week));
  const late = app.dispatch(fetchMyTimesheet(range, 'me'));
  await until(() => app.calls.length === 1);
  app.dispatch(mine.updateMyTimesheetDates({startDate: '2024-03-11', endDate: '2024-03-17'}));
  await app.dispatch(fetchMyTimesheet({from: '2024-03-11', to: '2024-03-17'}, 'me'));
  answerLate();
  await late;
  expect(shownHours(app.getState())).toBe('9h 30m');
  // and the former days have none until they are fetched again
  app.dispatch(mine.updateMyTimesheetDates(week));
  expect(shownHours(app.getState())).toBeUndefined();
});

test('a timesheet that could not be loaded is shown as failed, not as empty', async () => {
  app.answers['GET /v2/timesheets/me'] = refusal(500, 'Try later');
  app.dispatch(mine.updateMyTimesheetDates(week));
  await app.dispatch(fetchMyTimesheet(range, 'me'));
  expect(sltMyTimesheet(app.getState()).hasFailed).toBe(true);
  expect(app.getState().entities.shifts.isFetching).toBe(false);
  expect(JSON.stringify(sltErrorToast(app.getState()))).toContain('Try later');
});

test('lists the shifts that were worked in the week, with a pending request in place of its shift', async () => {
  const worked = [
    shift('after', '2024-03-10T16:30:00Z'),
    // begins before the other slots of its shift, on Sunday
    shift('midnight', '2024-03-10T16:00:00Z', {timeStart: '2024-03-10T15:45:00Z'}),
    shift('last night', '2024-03-10T15:30:00Z'),
    shift('first night', '2024-03-03T16:30:00Z'),
    shift('more', '2024-03-05T01:00:00Z'),
    shift('edit', '2024-03-06T01:00:00Z'),
    shift('not mine', '2024-03-07T01:00:00Z', {userId: 'other'}),
    shift('elsewhere', '2024-03-07T01:00:00Z', {organisationId: 'matcha'}),
    shift('without record', '2024-03-07T01:00:00Z', {ShiftRecord: null}),
  ];
  app.answers['GET /v2/timesheets/me'] = {body: reply(8, worked, {midnight: hours(8)})};
  app.dispatch(mine.updateMyTimesheetDates(week));
  await app.dispatch(fetchMyTimesheet(range, 'me'));
  const pending = (shiftRecordId: string) => ({id: `of ${shiftRecordId}`, shiftRecordId, status: 'PENDING'});
  app.dispatch(fetchOrgWorkMoreRequests.success({WorkMoreRequests: {'of more': pending('more')}}));
  const edits = {'of more': pending('more'), 'of edit': pending('edit')};
  app.dispatch(fetchEars.fulfilled(edits as never, '', {startDate: range.from, endDate: range.to}));
  expect(getSortedMyTimesheet(app.getState()).map(({itemType, item}) => [itemType, item.id])).toEqual([
    ['SHIFT_TYPE', 'first night'],
    ['WORKMOREREQUEST_TYPE', 'of more'],
    ['EDIT_ATTENDANCE_REQUEST_TYPE', 'of edit'],
    ['SHIFT_TYPE', 'last night'],
    ['SHIFT_TYPE', 'midnight'],
  ]);
});

/** Loads the week, for which the service answers with these shifts. */
const load = (...shifts: (object | undefined)[]) => {
  app.answers['GET /v2/timesheets/me'] = {body: reply(0, structuredClone(shifts) as object[])};
  return app.dispatch(fetchMyTimesheet(range, 'me'));
};

test.each([
  ['employee', []],
  ['manager', ['planned']], // it may be a draft
] as const)('of later shifts that the service names no more, an %s keeps %j', async (as, kept) => {
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2024-03-04T00:00:00Z'));
  app = openApp({as});
  app.dispatch(mine.updateMyTimesheetDates(week));
  await load(shift('planned', '2024-03-05T01:00:00Z'));
  await load();
  expect(getSortedMyTimesheet(app.getState()).map(({item}) => item.id)).toEqual(kept);
  clock.mockRestore();
});

test('a shift that was taken from the employee leaves the timesheet, or its hours could not be acknowledged', async () => {
  const [kept, passedOn] = ['kept', 'passed on'].map(id => shift(id, '2024-03-05T01:00:00Z'));
  const taken = shift('taken', '2024-03-05T01:00:00Z', {timeStart: undefined}); // it has the times of its shift
  const elsewhere = shift('elsewhere', '2024-03-05T01:00:00Z', {organisationId: 'matcha'});
  // its hours may count on the day before
  const midnight = shift('midnight', '2024-03-03T16:00:00Z', {timeStart: '2024-03-03T15:45:00Z'});
  app.dispatch(mine.updateMyTimesheetDates(week));
  await load(kept, taken, passedOn, elsewhere, midnight);
  await load(kept, shift('passed on', '2024-03-05T01:00:00Z', {userId: 'other'}));
  expect(getSortedMyTimesheet(app.getState()).map(({item}) => item.id)).toEqual(['kept']);
  expect(Object.keys(app.getState().entities.shiftSlots.list)).toEqual(['kept', 'passed on', 'elsewhere', 'midnight']);
});
