/*
 * Runs the life of a week against a real service over HTTP, as the manager u2, and then the way
 * from an accepted request to a seat. Each test gets a service of its own with the clock set to 6
 * March 2024, because the demo's weeks and the dates expected here belong together. Within a test
 * the steps build on each other, so their order matters.
 */
import {startTestService, type TestService} from '../testing';

let service: TestService;
beforeEach(async () => {
  service = await startTestService('2024-03-06T04:00:00Z');
});
afterEach(() => service.stop());

test('a week is copied, published, paged through and deleted, unless somebody clocked in during it', async () => {
  const manager = service.as('u2');
  const copy = {start: '2024-03-18', sectionId: 'orchard', cloneWeekId: 'week-orchard-2024-03-04'};
  const {body: week} = await manager('POST', '/v2/weeks', {...copy, cloneAssignedSlotSetting: 'FULLTIME_ONLY'});
  expect(week).toMatchObject({start: '2024-03-18', status: 'assigning'});
  const shifts: {timeStart: string; ShiftSlots: {userId: string | null; ClockRecords: object[]}[]}[] = week.Shifts;
  const seats = shifts.flatMap(({ShiftSlots}) => ShiftSlots.map(({userId}) => userId));
  // FULLTIME_ONLY lets u4 keep a seat in the copy, while u5 must hold none.
  expect(['u4', 'u5'].map(userId => seats.includes(userId))).toEqual([true, false]);
  // The copy lies 14 days after its source, so this start comes from a shift on 6 March.
  expect(shifts.map(({timeStart}) => timeStart)).toContain('2024-03-20T03:55:00.000Z');
  expect(shifts.flatMap(({ShiftSlots}) => ShiftSlots.flatMap(({ClockRecords}) => ClockRecords))).toEqual([]);
  // The same section and start are refused a second time.
  expect((await manager('POST', '/v2/weeks', copy)).status).toBe(400);

  expect((await manager('POST', `/v2/weeks/publish/${week.id}`, {status: 'published'})).body.status).toBe('published');
  expect((await manager('GET', `/v2/weeks/${week.id}`)).body.status).toBe('published');
  expect((await manager('POST', `/weeks/unpublish/${week.id}`)).body.status).toBe('assigning');

  // With 03-11 and 03-18 there are now six weeks from 03-11 on: five fill a page, and the sixth is
  // named as the next start.
  for (const start of ['2024-03-25', '2024-04-01', '2024-04-08', '2024-04-15']) {
    await manager('POST', '/v2/weeks', {start, sectionId: 'orchard'});
  }
  const page = async (from: string, ascending: boolean) => {
    const {data, next} = (await manager('GET', `/v2/weeks?ascending=${ascending}&from=${from}&sectionId=orchard`)).body;
    return [data.map((listed: {start: string}) => listed.start.slice(5)), next];
  };
  expect(await page('2024-03-11', true)).toEqual([['03-11', '03-18', '03-25', '04-01', '04-08'], '2024-04-15']);
  expect(await page('2024-04-15', true)).toEqual([['04-15'], null]);
  expect(await page('2024-03-11', false)).toEqual([['03-11', '03-04', '02-26'], null]);

  expect((await manager('DELETE', `/v2/weeks/${week.id}`)).body).toEqual({id: week.id});
  // The range covers 03-11 and 03-18; only the first is left after the deletion.
  expect((await manager('GET', '/v3/weeks/orchard?end=2024-03-24&start=2024-03-11')).body).toHaveLength(1);
  // The source week has clock records, which the copy did not take over, so this one cannot be
  // deleted.
  expect((await manager('DELETE', '/v2/weeks/week-orchard-2024-03-04')).body.errorDetail).toEqual({code: 'WEEK-1'});
});

test('whoever has taken a shift gets its seat once the week is published', async () => {
  const partTimer = service.as('u5');
  const {body: asked} = await partTimer('GET', '/requests');
  const {id} = asked.find(({type}: {type: string}) => type === 'alert');
  await partTimer('PATCH', '/requests', {requests: [{id, availability: 'ACCEPTED'}]});
  const ownShifts = async () =>
    (await partTimer('GET', '/v2/shifts?userId=u5')).body.map(({name}: {name: string}) => name);
  // Accepting alone gives no seat; publishing the week does.
  expect(await ownShifts()).not.toContain('Stock take');
  await service.as('u2')('POST', '/v2/weeks/publish/week-orchard-2024-03-11', {status: 'published'});
  expect(await ownShifts()).toContain('Stock take');
});
