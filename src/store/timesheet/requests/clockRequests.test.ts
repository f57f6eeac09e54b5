import {momentutc} from '@/core/dates';
import type {ClockRequest} from '@/model/clockRequest';
import {sltErrorToast} from '@/store/app/selectors';
import {fetchWeeksFamily} from '@/store/schedule/actions';
import {changeCurrentSection, listSectionUsers} from '@/store/sections/actions';
import {openApp, type App} from '@/testing/openApp';
import {refusal, until} from '@/testing/service';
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

/** A clock request that an employee made at Orchard at this time. It is still open unless `changes` say otherwise. */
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

let app: App;
/** A manager of Orchard, in Singapore. */
beforeEach(() => {
  app = openApp({as: 'manager'});
  const membership = {id: 'm1', userId: 'me', sectionId: 'orchard'};
  app.dispatch(listSectionUsers.success({SectionUsers: {m1: membership}}));
});

test('pending requests are grouped by the outlet’s day, and disappear once somebody else has decided', async () => {
  const days = () =>
    getPendingClockRequestsGroupedByDay(app.getState()).map(({day, data}) => [day, data.map(({id}) => id)]);
  // 23:30, 00:30 and 10:00 in Singapore
  const [evening, night, morning] = [
    request('evening', '2024-03-04T15:30:00Z'),
    request('night', '2024-03-04T16:30:00Z'),
    request('morning', '2024-03-05T02:00:00Z'),
  ];
  app.answers['GET /clock-requests/clockable'] = {body: [request('own', '2024-03-05T03:00:00Z', {}, 'me')]};
  app.answers['GET /clock-requests'] = {body: [morning, evening, night]};
  await app.dispatch(operations.fetchOwnClockRequests());
  await app.dispatch(operations.fetchClockRequests(['PENDING']));
  expect(app.calls.at(-1)?.path).toBe('/clock-requests?statuses=PENDING');
  expect(days()).toEqual([
    ['04/03/24', ['evening']],
    ['05/03/24', ['night', 'morning', 'own']],
  ]);
  expect(sltDayClockRequests(app.getState())).toMatchObject({'2024-03-04': ['evening']});

  app.answers['GET /clock-requests'] = {body: [morning]};
  await app.dispatch(operations.fetchClockRequests(['PENDING']));
  expect(days()).toEqual([['05/03/24', ['morning', 'own']]]);

  app.answers['GET /clock-requests/clockable'] = {body: []};
  await app.dispatch(operations.fetchOwnClockRequests());
  expect(days()).toEqual([['05/03/24', ['morning']]]);
});

const hours = (ago: number) => momentutc('2024-03-05T10:00:00Z').subtract(ago, 'hours').toISOString();

test.each<[string, string, Partial<ClockRequest>, boolean]>([
  ['today, clocked out', hours(9), {clockOutId: 'out'}, true],
  ['yesterday at the outlet, clocked out', hours(19), {clockOutId: 'out'}, false],
  ['yesterday, still open', hours(24.9), {}, true],
  ['open for longer than a day', hours(25), {}, false],
  ['approved', hours(1), {status: 'APPROVED'}, false],
  ['rejected today', hours(1), {status: 'REJECTED'}, true],
  ['rejected yesterday', hours(19), {status: 'REJECTED'}, false],
])('a clock card: %s', async (_case, time, changes, isShown) => {
  jest.useFakeTimers({now: momentutc('2024-03-05T10:00:00Z').valueOf(), doNotFake: ['nextTick', 'setImmediate']});
  app.answers['GET /clock-requests/clockable'] = {body: [request('r', time, changes, 'me')]};
  await app.dispatch(operations.fetchOwnClockRequests());
  expect(getOwnUnfinishedAndTodaysClockRequests(app.getState())).toHaveLength(isShown ? 1 : 0);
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
  app.answers['POST /clock-requests/r/approve'] = {body: request('r', hours(1), {status: 'APPROVED'})};
  await app.dispatch(operations.approveAndCreateClockRequest({...approval, breakTime}));
  expect(app.calls[0]?.body).toEqual({
    timeStart: '2024-03-05T02:00:00.000Z',
    timeEnd: '2024-03-05T10:00:00.000Z',
    roleId: 'barista',
    breakTime: sent,
  });
  await until(() => app.sent('GET /v2/shifts').length === 1);
  expect(getClockRequestById(app.getState(), {id: 'r'})?.status).toBe('APPROVED');
});

test('a refused decision shows why, and no shifts are loaded', async () => {
  app.answers['POST /clock-requests/r/approve'] = refusal(400, 'Already decided');
  expect(await app.dispatch(operations.approveWithAttachClockRequest({...approval, shiftId: 's'}))).toBeUndefined();
  expect(sltErrorToast(app.getState())).toEqual({message: 'Already decided'});
  expect(sltClockRequestsState(app.getState()).isApproving).toBe(false);
  expect(app.calls).toHaveLength(1);
});

test('only breaks that have ended are added up', () => {
  const BreakRecords = [30, null, -5, 15].map(duration => ({duration}) as never);
  expect(getBreakDuration({BreakRecords})).toBe(45);
  expect(getBreakDuration()).toBe(0);
});

test('staff can join the schedule if the week of their clock-in is published at that outlet', async () => {
  // Monday, 00:30 in Singapore
  const clockedIn = request('night', '2024-03-10T16:30:00Z');
  const week = (id: string, sectionId: string, status: string) => ({id, sectionId, status, start: '2024-03-11'});
  app.dispatch(changeCurrentSection('tampines'));
  app.dispatch(fetchWeeksFamily.success({Weeks: {other: week('other', 'tampines', 'published')}}));
  expect(sltIsWeekOfClockRequestPublished(app.getState(), clockedIn)).toBe(false);

  app.answers['GET /v3/weeks/orchard'] = {body: [week('own', 'orchard', 'published')]};
  await app.dispatch(fetchWeekOfClockRequest(clockedIn));
  expect(app.calls.at(-1)?.path).toBe('/v3/weeks/orchard?start=2024-03-11&end=2024-03-11');
  expect(sltIsWeekOfClockRequestPublished(app.getState(), clockedIn)).toBe(true);
});
