import {addToastHost} from '@/core/toast';
import {dayOffsSchemaKey} from '@/model/leave';
import {setSessionToken} from '@/store/auth/actions';
import {createDayOff} from '@/store/leave/actions';
import {configureStore, type Store} from '@/store/store';
import {loadUsersFamily} from '@/store/team/actions';
import {startWire, until} from '@/testing/wire';
import {overrideShiftTimecard, type TimecardOverride} from './actions';
import {
  exportTsCsvDetail,
  fetchNextTimesheets,
  fetchTimesheetRoster,
  updateTimesheetDateFilter,
} from './orgTimesheetActions';
import {sltTimesheetRowModels, sltUnfetchedUsers, sltUserTimesheetSummaries} from './orgTimesheetSelectors';

let wire: Awaited<ReturnType<typeof startWire>>;
let store: Store;
beforeEach(async () => {
  wire = await startWire();
  ({store} = configureStore());
  store.dispatch(setSessionToken({orgId: 'kopi', accessLevel: 'manager', data: 'token'}));
});
afterEach(() => wire.stop());

const hours = (basic: number) => ({basic, overtime: 0, weekend: 0, event: 0, breakTime: 0});
const timesheet = (basic: number, Shifts: object[] = []) => ({
  body: {Timesheets: {actual: {aggregate: hours(basic), list: {}}, scheduled: {aggregate: hours(0), list: {}}}, Shifts},
});
const users = (names: readonly string[]) =>
  Object.fromEntries(names.map((firstName, index) => [`u${index}`, {uid: `u${index}`, firstName}]));
const week = {from: '2024-03-04', to: '2024-03-10'};
const show = ({from, to}: typeof week) => {
  store.dispatch(updateTimesheetDateFilter({startDate: from, endDate: to}));
  store.dispatch(fetchTimesheetRoster.request({from, to}));
};
const asked = () => wire.calls.filter(({path}) => path.startsWith('/v2/timesheets/u')).length;
const isSettled = () =>
  sltTimesheetRowModels(store.getState()).every(({user}) => sltUserTimesheetSummaries(store.getState())[user.uid]);

test('hours come by the page, in the order of names, and only once the staff are known', async () => {
  const names = Array.from({length: 25}, (_, index) => `${index % 2 ? 'b' : 'B'}${String.fromCharCode(122 - index)}`);
  const staff = users(names);
  wire.answers['GET /timesheets/roster'] = {body: {roster: [...Object.keys(staff), 'stranger']}};
  Object.keys(staff).forEach(id => (wire.answers[`GET /v2/timesheets/${id}`] = timesheet(8)));
  show(week);
  await until(() => store.getState().timesheet.fetchTimesheetRosterState.status === 'succeeded');
  expect(asked()).toBe(0);

  store.dispatch(loadUsersFamily.success(staff));
  await until(() => asked() === 20 && isSettled());
  const shown = sltTimesheetRowModels(store.getState()).map(({user}) => user.firstName?.toLowerCase());
  expect(shown).toEqual(
    [...names]
      .map(name => name.toLowerCase())
      .sort()
      .slice(0, 20),
  );
  store.dispatch(fetchNextTimesheets(sltUnfetchedUsers(store.getState())));
  await until(() => asked() === 25 && isSettled());
  expect(sltUnfetchedUsers(store.getState())).toEqual([]);
});

test('hours of other days never stand under the days on show', async () => {
  store.dispatch(loadUsersFamily.success(users(['Anna', 'Ben'])));
  wire.answers['GET /timesheets/roster'] = {body: {roster: ['u0', 'u1']}};
  let answerLate = () => {};
  wire.answers['GET /v2/timesheets/u0?from=2024-03-04&to=2024-03-10'] = async () => {
    await new Promise<void>(resolve => (answerLate = resolve));
    return timesheet(40);
  };
  wire.answers['GET /v2/timesheets/u0'] = timesheet(8);
  wire.answers['GET /v2/timesheets/u1'] = timesheet(8);
  show(week);
  await until(() => asked() === 1);
  show({from: '2024-03-11', to: '2024-03-17'});
  await until(() => asked() === 3 && isSettled());
  answerLate();
  await new Promise(resolve => setTimeout(resolve, 50));
  // what was still to come for the former days is not asked for any more
  expect(asked()).toBe(3);
  expect(sltUserTimesheetSummaries(store.getState()).u0?.actual.basic).toBe(8);
});

test('leave that takes the place of a shift takes its hours along', async () => {
  store.dispatch(loadUsersFamily.success(users(['Anna'])));
  wire.answers['GET /timesheets/roster'] = {body: {roster: ['u0']}};
  wire.answers['GET /v2/timesheets/u0'] = timesheet(8);
  const hoursOf = () => sltUserTimesheetSummaries(store.getState()).u0?.actual.basic;
  show(week);
  await until(() => hoursOf() === 8);
  wire.answers['GET /v2/timesheets/u0'] = timesheet(0);
  store.dispatch(createDayOff.success({[dayOffsSchemaKey]: {leave: {id: 'leave', userId: 'u0', date: week.from}}}));
  await until(() => hoursOf() === 0);
});

const unchanged: TimecardOverride = {
  shiftSlotId: 'slot',
  shiftRecordId: 'record',
  startOverrideChanged: false,
  endOverrideChanged: false,
  breakDuration: '30',
  breakDurationChanged: false,
  breakDurationReset: false,
  specialTagIds: [],
  specialTagsChanged: false,
  noteChanged: false,
};
test.each<[Partial<TimecardOverride>, object]>([
  [{}, {}],
  [{endOverrideChanged: true}, {clockOutTime: null}],
  [{startOverrideChanged: true, startTimeOverride: '2024-03-04T01:00:00Z'}, {clockInTime: '2024-03-04T01:00:00Z'}],
  [{breakDurationChanged: true}, {breakOverride: 30}],
  [{breakDurationChanged: true, breakDurationReset: true}, {breakOverride: null}],
  [
    {noteChanged: true, note: '', specialTagsChanged: true},
    {note: null, specialTagIds: []},
  ],
])('of a timecard only what was changed is sent: %j', async (change, body) => {
  wire.answers['POST /shift-records/record/timecard-update'] = {body: {id: 'record', shiftSlotId: 'slot'}};
  store.dispatch(overrideShiftTimecard.request({...unchanged, ...change}));
  await until(() => wire.calls.length === 1);
  expect(wire.calls[0]?.body).toEqual(body);
});

test('a correction that nobody answers is told', async () => {
  const toasts: unknown[] = [];
  const removeHost = addToastHost(toast => toast && toasts.push(toast.text));
  wire.answers['POST /shift-records/record/timecard-update'] = {drop: true};
  store.dispatch(overrideShiftTimecard.request(unchanged));
  await until(() => toasts.length > 0);
  removeHost();
  expect(toasts).toEqual(['No internet connection']);
  expect(store.getState().timesheet.overrideShiftTimecardState.status).toBe('failed');
});

test.each([
  [413, 'Exported to Email'],
  [500, 'Something went wrong'],
])('an export that is answered with %d says so', async (status, title) => {
  wire.answers['POST /v2/timesheets/csv/detail'] = {status, body: {statusCode: status, message: 'See your mail'}};
  store.dispatch(exportTsCsvDetail.request({payload: week, fileName: 'hours'}));
  await until(() => store.getState().modal.type === 'ERROR_WARNING_MODAL');
  expect(store.getState().modal.props).toEqual({title, descriptionText: 'See your mail'});
  expect(store.getState().timesheet.isExporting).toBe(false);
});
