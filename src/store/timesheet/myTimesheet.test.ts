import {applyMiddleware, combineReducers, legacy_createStore as createStore} from 'redux';
import {thunk} from 'redux-thunk';
import {errorToast} from '@/store/app/errorToast';
import {sltErrorToast} from '@/store/app/selectors';
import {fetchOwnUser, setSessionToken} from '@/store/auth/actions';
import {session} from '@/store/auth/session';
import {fetchEars} from '@/store/daily/editAttendance';
import {entitiesReducer} from '@/store/entities';
import type {RootState} from '@/store/rootReducer';
import type {Dispatch} from '@/store/storeAccess';
import {startWire, until} from '@/testing/wire';
import {fetchOrgWorkMoreRequests} from './actions';
import {getHours, getHoursAndMinutes} from './hours';
import * as mine from './myTimesheet';
import {fetchMyTimesheet} from './myTimesheetOperations';
import {getSortedMyTimesheet, getUserTimesheetSummary, sltMyTimesheet} from './myTimesheetSelectors';

let wire: Awaited<ReturnType<typeof startWire>>;
beforeEach(async () => void (wire = await startWire()));
afterEach(() => wire.stop());

/** An employee of an organisation in Singapore, which is the zone until another is known. */
const start = () => {
  const reducer = combineReducers({entities: entitiesReducer, errorToast, myTimesheet: mine.myTimesheet, session});
  const store = createStore(reducer, undefined, applyMiddleware(thunk));
  store.dispatch(setSessionToken({orgId: 'kopi', accessLevel: 'employee', data: 'token'}));
  store.dispatch(fetchOwnUser.success({uid: 'me'} as Parameters<typeof fetchOwnUser.success>[0]));
  return {dispatch: store.dispatch as Dispatch, getState: () => store.getState() as unknown as RootState};
};

const shift = (id: string, timeStart: string, slot: object = {}) => ({
  id,
  timeStart,
  ShiftSlots: [
    {id, shiftId: id, userId: 'me', organisationId: 'kopi', timeStart, ShiftRecord: {id, shiftSlotId: id}, ...slot},
  ],
});
const hours = (basic: number) => ({basic, overtime: 1.5, weekend: 0, event: 0, breakTime: 1});
const reply = (basic: number, Shifts: object[] = []) => ({
  Timesheets: {actual: {aggregate: hours(basic), list: {}}, scheduled: {aggregate: hours(0), list: {}}},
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

test('hours stand only under the days that they were worked on', async () => {
  const {dispatch, getState} = start();
  let answerLate = () => {};
  wire.answers['GET /v2/timesheets/me?from=2024-03-04&to=2024-03-10'] = async () => {
    await new Promise<void>(resolve => (answerLate = resolve));
    return {body: reply(40)};
  };
  wire.answers['GET /v2/timesheets/me?from=2024-03-11&to=2024-03-17'] = {body: reply(8)};
  dispatch(mine.updateMyTimesheetDates(week));
  const late = dispatch(fetchMyTimesheet(range, 'me'));
  await until(() => wire.calls.length === 1);
  dispatch(mine.updateMyTimesheetDates({startDate: '2024-03-11', endDate: '2024-03-17'}));
  await dispatch(fetchMyTimesheet({from: '2024-03-11', to: '2024-03-17'}, 'me'));
  answerLate();
  await late;
  expect(shownHours(getState())).toBe('9h 30m');
  // and the former days have none until they are fetched again
  dispatch(mine.updateMyTimesheetDates(week));
  expect(shownHours(getState())).toBeUndefined();
});

test('a timesheet that can not be had says so, and is no empty one', async () => {
  const {dispatch, getState} = start();
  wire.answers['GET /v2/timesheets/me'] = {status: 500, body: {statusCode: 500, message: 'Try later'}};
  dispatch(mine.updateMyTimesheetDates(week));
  await dispatch(fetchMyTimesheet(range, 'me'));
  expect(sltMyTimesheet(getState()).hasFailed).toBe(true);
  expect(getState().entities.shifts.isFetching).toBe(false);
  expect(JSON.stringify(sltErrorToast(getState()))).toContain('Try later');
});

test('lists what was worked in the organisation’s days, a pending request in place of its shift', async () => {
  const {dispatch, getState} = start();
  wire.answers['GET /v2/timesheets/me'] = {
    body: reply(0, [
      shift('after', '2024-03-10T16:30:00Z'),
      shift('last night', '2024-03-10T15:30:00Z'),
      shift('first night', '2024-03-03T16:30:00Z'),
      shift('more', '2024-03-05T01:00:00Z'),
      shift('edit', '2024-03-06T01:00:00Z'),
      shift('not mine', '2024-03-07T01:00:00Z', {userId: 'other'}),
      shift('elsewhere', '2024-03-07T01:00:00Z', {organisationId: 'matcha'}),
      shift('without record', '2024-03-07T01:00:00Z', {ShiftRecord: null}),
    ]),
  };
  dispatch(mine.updateMyTimesheetDates(week));
  await dispatch(fetchMyTimesheet(range, 'me'));
  const pending = (shiftRecordId: string) => ({id: `of ${shiftRecordId}`, shiftRecordId, status: 'PENDING'});
  dispatch(fetchOrgWorkMoreRequests.success({WorkMoreRequests: {'of more': pending('more')}}));
  const edits = {'of more': pending('more'), 'of edit': pending('edit')};
  dispatch(fetchEars.fulfilled(edits as never, '', {startDate: range.from, endDate: range.to}));
  expect(getSortedMyTimesheet(getState()).map(({itemType, item}) => [itemType, item.id])).toEqual([
    ['SHIFT_TYPE', 'first night'],
    ['WORKMOREREQUEST_TYPE', 'of more'],
    ['EDIT_ATTENDANCE_REQUEST_TYPE', 'of edit'],
    ['SHIFT_TYPE', 'last night'],
  ]);
});
