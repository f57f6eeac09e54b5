import {applyMiddleware, combineReducers, legacy_createStore as createStore, type Action} from 'redux';
import {thunk} from 'redux-thunk';
import {momentutc} from '@/core/dates';
import type {ClockRequest} from '@/model/clockRequest';
import {errorToast} from '@/store/app/errorToast';
import {sltErrorToast} from '@/store/app/selectors';
import {fetchOwnUser, setSessionToken} from '@/store/auth/actions';
import {session} from '@/store/auth/session';
import {entitiesReducer} from '@/store/entities';
import {changeCurrentSection} from '@/store/profile/actions';
import {profile} from '@/store/profile/profile';
import type {RootState} from '@/store/rootReducer';
import {fetchWeeksFamily} from '@/store/schedule/actions';
import type {Dispatch} from '@/store/storeAccess';
import {listSectionUsers} from '@/store/team/actions';
import {startWire} from '@/testing/wire';
import * as operations from './clockRequestOperations';
import {
  getBreakDuration,
  getClockRequestById,
  getOwnUnfinishedAndTodaysClockRequests,
  getPendingClockRequestsGroupedByDay,
  sltClockRequestsState,
  sltDayClockRequests,
} from './clockRequestSelectors';
import {fetchWeekOfClockRequest, sltIsWeekOfClockRequestPublished} from './clockRequestWeek';

let wire: Awaited<ReturnType<typeof startWire>>;

/** Made by an employee at Orchard at this time, and still open, unless told otherwise. */
const request = (id: string, time: string, changes: Partial<ClockRequest> = {}, createdBy = 'employee') =>
  ({
    id,
    status: 'PENDING',
    organisationId: 'kopi',
    sectionId: 'orchard',
    clockOutId: null,
    createdAt: time,
    ClockInRecord: {time, createdBy, sectionId: 'orchard'},
    ...changes,
  }) as ClockRequest;

/** A manager of Orchard, in Singapore. */
const start = () => {
  const actions: string[] = [];
  const reducer = combineReducers({entities: entitiesReducer, errorToast, profile, session});
  const store = createStore(
    (state: ReturnType<typeof reducer> | undefined, action: Action) => {
      actions.push(action.type);
      return reducer(state, action);
    },
    undefined,
    applyMiddleware(thunk),
  );
  store.dispatch(setSessionToken({orgId: 'kopi', accessLevel: 'manager', data: 'token'}));
  store.dispatch(fetchOwnUser.success({uid: 'manager'} as Parameters<typeof fetchOwnUser.success>[0]));
  const membership = {id: 'm1', userId: 'manager', sectionId: 'orchard'};
  store.dispatch(listSectionUsers.success({SectionUsers: {m1: membership}}));
  return {actions, dispatch: store.dispatch as Dispatch, getState: () => store.getState() as unknown as RootState};
};

beforeEach(async () => void (wire = await startWire()));
afterEach(() => wire.stop());

test('the pending ones stand under the day of the outlet, and leave when somebody else has decided', async () => {
  const {dispatch, getState} = start();
  const days = () =>
    getPendingClockRequestsGroupedByDay(getState()).map(({day, data}) => [day, data.map(({id}) => id)]);
  // 23:30, 00:30 and 10:00 in Singapore
  const [evening, night, morning] = [
    request('evening', '2024-03-04T15:30:00Z'),
    request('night', '2024-03-04T16:30:00Z'),
    request('morning', '2024-03-05T02:00:00Z'),
  ];
  wire.answers['GET /clock-requests/clockable'] = {body: [request('own', '2024-03-05T03:00:00Z', {}, 'manager')]};
  wire.answers['GET /clock-requests'] = {body: [morning, evening, night]};
  await dispatch(operations.fetchOwnClockRequests());
  await dispatch(operations.fetchClockRequests(['PENDING']));
  expect(wire.calls.at(-1)?.path).toBe('/clock-requests?statuses=PENDING');
  expect(days()).toEqual([
    ['04/03/24', ['evening']],
    ['05/03/24', ['night', 'morning', 'own']],
  ]);
  expect(sltDayClockRequests(getState())).toMatchObject({'2024-03-04': ['evening']});

  wire.answers['GET /clock-requests'] = {body: [morning]};
  await dispatch(operations.fetchClockRequests(['PENDING']));
  expect(days()).toEqual([['05/03/24', ['morning', 'own']]]);

  wire.answers['GET /clock-requests/clockable'] = {body: []};
  await dispatch(operations.fetchOwnClockRequests());
  expect(days()).toEqual([['05/03/24', ['morning']]]);
});

const hours = (ago: number) => momentutc('2024-03-05T10:00:00Z').subtract(ago, 'hours').toISOString();

test.each([
  ['today, clocked out', request('r', hours(9), {clockOutId: 'out'}), true],
  ['yesterday at the outlet, clocked out', request('r', hours(19), {clockOutId: 'out'}), false],
  ['yesterday, still open', request('r', hours(24.9)), true],
  ['open for longer than a day', request('r', hours(25)), false],
  ['approved', request('r', hours(1), {status: 'APPROVED'}), false],
  ['rejected today', request('r', hours(1), {status: 'REJECTED'}), true],
  ['rejected yesterday', request('r', hours(19), {status: 'REJECTED'}), false],
])('a clock card: %s', async (_case, own, isShown) => {
  jest.useFakeTimers({now: momentutc('2024-03-05T10:00:00Z').valueOf(), doNotFake: ['nextTick', 'setImmediate']});
  const {dispatch, getState} = start();
  dispatch(fetchOwnUser.success({uid: 'employee'} as Parameters<typeof fetchOwnUser.success>[0]));
  wire.answers['GET /clock-requests/clockable'] = {body: [own]};
  await dispatch(operations.fetchOwnClockRequests());
  expect(getOwnUnfinishedAndTodaysClockRequests(getState())).toHaveLength(isShown ? 1 : 0);
  jest.useRealTimers();
});

const approval = {
  id: 'r',
  roleId: 'barista',
  start: '2024-03-04T16:00:00Z',
  end: '2024-03-05T15:59:59Z',
  timeStart: momentutc('2024-03-05T02:00:00Z'),
  timeEnd: momentutc('2024-03-05T10:00:00Z'),
};

test.each([
  ['30', 30],
  ['12.5', 12.5],
  ['', 0],
  ['abc', 0],
  ['-5', 0],
])('a shift made for a request, with a break of "%s" minutes', async (breakTime, sent) => {
  const {actions, dispatch, getState} = start();
  wire.answers['POST /clock-requests/r/approve'] = {body: request('r', hours(1), {status: 'APPROVED'})};
  await dispatch(operations.approveAndCreateClockRequest({...approval, breakTime}));
  expect(wire.calls[0]?.body).toEqual({
    timeStart: '2024-03-05T02:00:00.000Z',
    timeEnd: '2024-03-05T10:00:00.000Z',
    roleId: 'barista',
    breakTime: sent,
  });
  expect(actions.slice(-2)).toEqual(['Fetch Shifts: Request', 'APPROVE_AND_CREATE_CLOCK_REQUEST_SUCCESS']);
  expect(getClockRequestById(getState(), {id: 'r'})?.status).toBe('APPROVED');
});

test('a refused decision is told, and loads nothing', async () => {
  const {actions, dispatch, getState} = start();
  wire.answers['POST /clock-requests/r/approve'] = {status: 400, body: {statusCode: 400, message: 'Already decided'}};
  expect(await dispatch(operations.approveWithAttachClockRequest({...approval, shiftId: 's'}))).toBeUndefined();
  expect(sltErrorToast(getState())).toEqual({message: 'Already decided'});
  expect(sltClockRequestsState(getState()).isApproving).toBe(false);
  expect(actions).not.toContain('Fetch Shifts: Request');
});

test('breaks add up as far as they have ended', () => {
  const BreakRecords = [30, null, -5, 15].map(duration => ({duration}) as never);
  expect(getBreakDuration({BreakRecords})).toBe(45);
  expect(getBreakDuration()).toBe(0);
});

test('whether staff can join the schedule is asked of the outlet and the week of the clock-in', async () => {
  const {dispatch, getState} = start();
  // Monday, 00:30 in Singapore
  const clockedIn = request('night', '2024-03-10T16:30:00Z');
  const week = (id: string, sectionId: string, status: string) => ({id, sectionId, status, start: '2024-03-11'});
  dispatch(changeCurrentSection('tampines'));
  dispatch(fetchWeeksFamily.success({Weeks: {other: week('other', 'tampines', 'published')}}));
  expect(sltIsWeekOfClockRequestPublished(getState(), clockedIn)).toBe(false);

  wire.answers['GET /v3/weeks/orchard'] = {body: [week('own', 'orchard', 'published')]};
  await dispatch(fetchWeekOfClockRequest(clockedIn));
  expect(wire.calls.at(-1)?.path).toBe('/v3/weeks/orchard?start=2024-03-11&end=2024-03-11');
  expect(sltIsWeekOfClockRequestPublished(getState(), clockedIn)).toBe(true);
});
