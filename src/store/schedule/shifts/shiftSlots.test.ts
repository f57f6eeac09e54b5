import {addToastHost, hideToast} from '@/core/toast';
import {getModalProps, getModalType} from '@/store/app/selectors';
import {configureStore, type Store} from '@/store/store';
import {startWire} from '@/testing/wire';
import {
  addAndAssignMultiple,
  assignShiftSlot,
  fetchOwnClockableShiftSlots,
  unassignShiftSlot,
  updateShiftSlot,
} from './shiftSlotOperations';
import {sltIsShiftSlotsUpdating, sltIsStillClockedIn, sltShiftSlotById} from './shiftSlotSelectors';

let wire: Awaited<ReturnType<typeof startWire>>;
let store: Store;
let toasts: unknown[];
let removeHost: () => void;
beforeEach(async () => {
  wire = await startWire();
  ({store} = configureStore());
  toasts = [];
  removeHost = addToastHost(toast => toast && toasts.push(toast.text));
});
afterEach(() => {
  hideToast();
  removeHost();
  return wire.stop();
});
const refusal = (statusCode: number, message?: string, more = {}) => ({
  status: statusCode,
  body: {statusCode, message, ...more},
});

test('who has clocked in is known again after a restart', async () => {
  const ClockRecords = [{id: 'c1', recordType: 'CLOCK_IN', time: '2024-03-04T01:00:00Z'}];
  wire.answers['GET /own-clockable-shift-slots'] = {body: [{id: 'slot', shiftId: 's1', ClockRecords}]};
  await store.dispatch(fetchOwnClockableShiftSlots());
  expect(sltIsStillClockedIn(store.getState())).toBe(true);
});

test('somebody who is busy is assigned only when the manager says so', async () => {
  const clashingItems = {clashingDayOffs: [{id: 'd1'}]};
  wire.answers['POST /shiftslots/slot/assign'] = ({body}) =>
    (body as {ignoreClash: boolean}).ignoreClash
      ? {body: {id: 'slot', userId: 'u4'}}
      : refusal(409, 'Busy', {data: clashingItems});
  await store.dispatch(assignShiftSlot('slot', 'u4'));
  expect(store.getState().modal).toEqual({
    type: 'CLASH_ASSIGN_SLOT_MODAL',
    props: {id: 'slot', userId: 'u4', clashingItems},
  });
  expect(sltIsShiftSlotsUpdating(store.getState())).toBe(false);

  await store.dispatch(assignShiftSlot('slot', 'u4', true));
  expect(sltShiftSlotById(store.getState(), {shiftSlotId: 'slot'}).userId).toBe('u4');
});

test('of several new seats each answers for itself', async () => {
  wire.answers['POST /shiftslots'] = ({body}) => {
    const {userId, roleId, shiftId} = body as Record<string, string>;
    return userId === 'busy' ? refusal(409) : {body: {id: `seat-${userId}`, userId, roleId, shiftId}};
  };
  const seats = ['u4', 'busy', 'u5'].map(userId => ({userId, roleId: 'barista'}));
  await store.dispatch(addAndAssignMultiple('s1', seats));
  expect(Object.keys(store.getState().entities.shiftSlots.list).sort()).toEqual(['seat-u4', 'seat-u5']);
  expect(getModalProps(store.getState())).toMatchObject({
    title: 'Cannot assign user because they have a clashing shift',
    userId: 'busy',
  });
});

test.each([
  ['the store has a modal for a refused assignment', assignShiftSlot('slot', 'u4'), refusal(400, 'No'), true, []],
  ['a toast tells when no answer came', assignShiftSlot('slot', 'u4'), {drop: true}, false, ['No internet connection']],
  ['or when there is no modal', unassignShiftSlot('slot'), refusal(400, 'Has clocked in'), false, ['Has clocked in']],
  [
    'a change has a text of its own',
    updateShiftSlot('slot', {note: 'Late'}),
    {drop: true},
    false,
    ['Failed to save changes.'],
  ],
])('%s', async (_rule, operation, answer, hasModal, told) => {
  for (const call of ['POST /shiftslots/slot/assign', 'POST /shiftslots/slot/unassign', 'PATCH /shiftslots/slot']) {
    wire.answers[call] = answer;
  }
  await operation(store.dispatch, store.getState);
  expect([getModalType(store.getState()) === 'ERROR_WARNING_MODAL', toasts]).toEqual([hasModal, told]);
  expect(sltIsShiftSlotsUpdating(store.getState())).toBe(false);
});
