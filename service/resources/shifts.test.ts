/*
 * Runs shifts, slots and leave through the HTTP endpoints of a test service. The service is
 * started once for the whole file, so rows that one test changes are still changed in the next;
 * each test therefore seats a different person.
 */
import {startTestService, type TestService} from '../testing';

let service: TestService;
beforeAll(async () => {
  service = await startTestService('2024-03-06T04:00:00Z');
});
afterAll(() => service.stop());

const fields = {
  sectionId: 'orchard',
  weekId: 'week-orchard-2024-03-11',
  timeStart: '2024-03-16T01:00:00.000Z',
  timeEnd: '2024-03-16T09:00:00.000Z',
  breakTime: '30',
  Roles: [{id: 'barista', count: 2}],
};
/**
 * Sorted text makes the comparison independent of the order in which the slots are stored.
 */
const seatsOf = (shift: {ShiftSlots: {roleId: string; userId: string | null}[]}) =>
  shift.ShiftSlots.map(({roleId, userId}) => `${roleId} ${userId ?? 'open'}`).sort();

test('a shift is made, filled, changed and deleted by managers only', async () => {
  expect((await service.as('u4')('POST', '/v2/shifts', fields)).status).toBe(403);
  const manager = service.as('u2');
  const {body: shift} = await manager('POST', '/v2/shifts', fields);
  expect([seatsOf(shift), shift.breakTime]).toEqual([['barista open', 'barista open'], 30]);

  // The date is the shift's own day, so no copy of the shift is made on another day.
  const assign = (roleId: string, more = {}) =>
    manager('POST', '/shifts/direct-assign', {shiftId: shift.id, roleId, userId: 'u4', date: '2024-03-16', ...more});
  expect((await assign('barista')).body.assignedSlot).toMatchObject({userId: 'u4', Shift: {id: shift.id}});
  // No cook seat is open, so one is added, and the barista seat that the person held becomes open
  // again.
  const {body: moved} = await assign('cook');
  expect([seatsOf(moved.assignedSlot.Shift), moved.unassignedSlot.userId]).toEqual([
    ['barista open', 'barista open', 'cook u4'],
    null,
  ]);

  const change = (body: object) => manager('PUT', `/v2/shifts/${shift.id}`, body);
  // The list leaves out the cook, which counts as zero wanted, while one cook seat is taken.
  expect((await change({Roles: [{id: 'barista', count: 1}]})).status).toBe(400);
  // Both open barista seats go, one open cook seat is added, and the start moves by two hours
  // while the end stays.
  const later = {Roles: [{id: 'cook', count: 2}], timeStart: '2024-03-16T03:00:00.000Z'};
  const {body: changed} = await change(later);
  expect(seatsOf(changed)).toEqual(['cook open', 'cook u4']);
  expect(changed.ShiftSlots[0]).toMatchObject({timeStart: later.timeStart, timeEnd: fields.timeEnd});

  expect((await manager('DELETE', `/v2/shifts/${shift.id}`)).body).toEqual({id: shift.id});
  // Refused because somebody has already clocked in for this shift.
  expect((await manager('DELETE', '/v2/shifts/shift-u9')).status).toBe(400);
});

test('leave and shifts of one day keep each other out until the manager decides', async () => {
  const manager = service.as('u2');
  const leave = {userId: 'u21', typeId: 'annual', dayType: 'FULLDAY', date: '2024-03-11'};
  const refused = await manager('POST', '/dayOffs', leave);
  expect([refused.status, refused.body.data.clashingShiftSlots[0].Shift.name]).toEqual([409, 'Evening']);
  // Insisting on the leave also empties the clashing slot, which the rest of the test fills again.
  const decision = {ignoreClashingShiftSlots: true, unassignClashingShiftSlots: true};
  const {body} = await manager('POST', '/dayOffs', {...leave, ...decision});
  const [slot] = body.unassignedShiftSlots;
  expect(slot.userId).toBeNull();

  const assign = (ignoreClash: boolean) =>
    manager('POST', `/shiftslots/${slot.id}/assign`, {userId: 'u21', ignoreClash});
  // The slot no longer clashes with itself, so the leave alone stands in the way.
  expect((await assign(false)).body.data).toMatchObject({
    clashingShiftSlots: [],
    clashingDayOffs: [{typeId: 'annual'}],
  });
  expect((await assign(true)).body.userId).toBe('u21');
});

test('a person who works elsewhere at that time gets no seat, unless the manager insists', async () => {
  const manager = service.as('u2');
  const seat = {shiftId: 'shift-u4', roleId: 'barista', userId: 'u5'};
  expect(await manager('POST', '/shiftslots', {...seat, ignoreClash: false})).toMatchObject({
    status: 409,
    body: {message: expect.any(String), data: {clashingShiftSlots: [{id: 'slot-u5'}]}},
  });
  expect((await manager('POST', '/shiftslots', {...seat, ignoreClash: true})).body).toMatchObject({userId: 'u5'});
  // The forced seat counts next to the person's own slot, as both can be clocked.
  expect((await service.as('u5')('GET', '/own-clockable-shift-slots')).body).toHaveLength(2);
});
