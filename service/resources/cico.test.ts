/*
 * Plays through working days by sending clock actions as different people and reading back their
 * slots and requests. It covers planned shifts, work past the end of a shift, clock-ins that wait
 * for a manager, and outlets that need no approval. Each test starts a service of its own, so
 * attendance from one does not reach the next.
 */
import {startTestService, type TestService} from '../testing';

let service: TestService;
/**
 * Called by each test itself, because the service has to run before as can be used. Without a time
 * the service picks its own.
 */
const start = async (now?: string) => {
  service = await startTestService(now);
};
afterEach(() => service.stop());

/** One person's calls. */
const as = (uid: string) => {
  const send = service.as(uid);
  return {
    send,
    clock: (type: string, body: object) => send('POST', '/cico', {type, ...body}),
    slots: async () =>
      (await send('GET', '/own-clockable-shift-slots')).body as Record<string, Record<string, unknown>>[],
    requests: async () => (await send('GET', '/clock-requests/clockable')).body as object[],
  };
};

test('a shift is clocked in to once, with a break that the clock-out ends, and stays as it was stored', async () => {
  await start();
  const priya = as('u4');
  // The position sent along comes back further down as the CicoValidation of the clock-in.
  const clockIn = await priya.clock('CLOCK_IN', {shiftSlotId: 'slot-u4', geoData: {latitude: 1, longitude: 2}});
  expect(clockIn.body).toMatchObject({recordType: 'CLOCK_IN', ShiftSlot: {ClockRecords: [{id: clockIn.body.id}]}});
  expect(await priya.clock('CLOCK_IN', {shiftSlotId: 'slot-u4'})).toMatchObject({
    status: 400,
    body: {statusCode: 400, errorDetail: {code: 'CICO-3'}},
  });

  // Break actions name the shift record, whereas clocking in and out names the slot.
  const shiftRecordId = 'record-slot-u4';
  const running = {BreakRecords: [{timeEnd: null, duration: null}]};
  expect((await priya.clock('START_BREAK', {shiftRecordId})).body).toMatchObject({id: shiftRecordId, ...running});
  // Refused because the first break is still running.
  expect((await priya.clock('START_BREAK', {shiftRecordId})).status).toBe(400);
  // Nobody ends the break by hand, so the clock-out has to. That is why endedBy below is not the
  // id of the person.
  await priya.clock('CLOCK_OUT', {shiftSlotId: 'slot-u4'});
  expect(await priya.slots()).toMatchObject([
    {
      id: 'slot-u4',
      ClockRecords: [{recordType: 'CLOCK_IN'}, {recordType: 'CLOCK_OUT'}],
      ShiftRecord: {
        status: 'ECO',
        ClockInRecord: {id: clockIn.body.id, CicoValidation: {CicoGeoData: {latitude: 1, longitude: 2}}},
        ClockOutRecord: {recordType: 'CLOCK_OUT'},
        BreakRecords: [{timeEnd: expect.any(String), endedBy: 'Rostiva'}],
      },
    },
  ]);
});

// Each row gives the end of the test's name, the person, the action, the slot and the expected
// code. The slot of u9 is already clocked in to when the service starts.
test.each([
  ['too early', 'u3', 'CLOCK_IN', 'slot-u3-later', 'CICO-1'],
  ['a second time', 'u9', 'CLOCK_IN', 'slot-u9', 'CICO-3'],
  ['out without having come', 'u4', 'CLOCK_OUT', 'slot-u4', 'CICO-18'],
  ['for somebody else', 'u4', 'CLOCK_IN', 'slot-u5', 'CICO-19'],
])('nobody clocks %s', async (_what, uid, type, shiftSlotId, code) => {
  await start();
  expect(await as(uid).clock(type, {shiftSlotId})).toMatchObject({status: 400, body: {errorDetail: {code}}});
});

test('after the end of a shift more work is asked for, and counts once a manager has approved it', async () => {
  await start();
  const kenji = as('u9');
  // The shift ended longer ago than the limit for late clock-outs, so the service wants a work
  // more request instead.
  expect((await kenji.clock('CLOCK_OUT', {shiftSlotId: 'slot-u9'})).status).toBe(409);
  // The flag also asks for an automatic clock-out at the planned end, which stands until a manager
  // decides.
  const request = {shiftSlotId: 'slot-u9', reason: 'Stocktaking', shouldCreateAutoWorkMoreClockRecord: true};
  await kenji.clock('WORK_MORE', request);
  const [slot] = await kenji.slots();
  expect(slot?.ShiftRecord).toMatchObject({
    ClockOutRecord: {recordType: 'CLOCK_OUT_AUTO', time: slot?.timeEnd},
    WorkMoreRequests: [{status: 'PENDING', reason: 'Stocktaking'}],
  });

  const [pending] = slot?.ShiftRecord?.WorkMoreRequests as {id: string; time: string}[];
  const approval = `/work-more-request/${pending?.id}/approve`;
  // The person who asks can not approve their own request.
  expect((await kenji.send('POST', approval, {})).status).toBe(403);
  await as('u2').send('POST', approval, {timeOutOverride: pending?.time});
  // The approved time has taken the place of the automatic clock-out.
  expect((await kenji.slots())[0]?.ShiftRecord).toMatchObject({ClockOutRecord: {time: pending?.time}});
});

test('a clock-in without a shift waits for a manager and then becomes one', async () => {
  await start();
  const anna = as('u10');
  const {body: request} = await anna.clock('CLOCK_IN_REQUEST', {sectionId: 'orchard'});
  expect(await anna.requests()).toMatchObject([{id: request.id, status: 'PENDING', ClockOutRecord: null}]);
  // Without a shift there is no shift record yet, so breaks and the clock-out name the request.
  await anna.clock('UNSCHEDULED_START_BREAK', {clockRequestId: request.id});
  await anna.clock('UNSCHEDULED_END_BREAK', {clockRequestId: request.id});
  await anna.clock('CLOCK_OUT_REQUEST', {clockRequestId: request.id});

  // The manager chooses the shift and the role, since the request held only an outlet.
  const approval = {shiftId: 'shift-u4', roleId: 'cook'};
  const {body} = await as('u2').send('POST', `/clock-requests/${request.id}/approve`, approval);
  // This break was ended by hand before the clock-out, so endedBy is the person.
  expect(body).toMatchObject({status: 'APPROVED', approverId: 'u2', BreakRecords: [{endedBy: 'u10'}]});
  // Once approved, the attendance moves from the requests to the slots.
  expect(await anna.requests()).toEqual([]);
  expect(await anna.slots()).toMatchObject([
    {shiftId: 'shift-u4', roleId: 'cook', ShiftRecord: {ClockOutRecord: body.ClockOutRecord}},
  ]);
});

test('a flexible outlet takes people at once, for as long as they work', async () => {
  await start();
  const anna = as('u10');
  const {body} = await anna.clock('AUTO_APPROVED_CLOCK_IN', {sectionId: 'tampines'});
  // The slot is created by the clock-in, so its id is first known from the reply.
  const {id: shiftSlotId} = body.ShiftSlot as {id: string};
  const {body: clockOut} = await anna.clock('AUTO_APPROVED_CLOCK_OUT', {shiftSlotId});
  // The planned end has moved to the moment of the clock-out.
  expect(await anna.slots()).toMatchObject([
    {timeEnd: clockOut.time, Shift: {attendanceMethod: 'AUTO_APPROVE', Week: {status: 'published'}}},
  ]);
  // The other outlet does not approve automatically and refuses the same action.
  expect((await as('u4').clock('AUTO_APPROVED_CLOCK_IN', {sectionId: 'orchard'})).status).toBe(400);
});
