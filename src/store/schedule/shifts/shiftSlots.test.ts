import {getModalProps, getModalType} from '@/store/app/selectors';
import {openApp, type App} from '@/testing/openApp';
import {refusal} from '@/testing/service';
import {
  addAndAssignMultiple,
  assignShiftSlot,
  fetchOwnClockableShiftSlots,
  unassignShiftSlot,
  updateShiftSlot,
} from './shiftSlotOperations';
import {sltIsShiftSlotsUpdating, sltIsStillClockedIn, sltShiftSlotById} from './shiftSlotSelectors';

let app: App;
beforeEach(() => {
  app = openApp();
});

test('after a restart the app knows again that the user has clocked in', async () => {
  const ClockRecords = [{id: 'c1', recordType: 'CLOCK_IN', time: '2024-03-04T01:00:00Z'}];
  app.answers['GET /own-clockable-shift-slots'] = {body: [{id: 'slot', shiftId: 's1', ClockRecords}]};
  await app.dispatch(fetchOwnClockableShiftSlots());
  expect(sltIsStillClockedIn(app.getState())).toBe(true);
});

test('somebody with a clash is assigned only after the manager has confirmed', async () => {
  const clashingItems = {clashingDayOffs: [{id: 'd1'}]};
  app.answers['POST /shiftslots/slot/assign'] = ({body}) =>
    (body as {ignoreClash: boolean}).ignoreClash
      ? {body: {id: 'slot', userId: 'u4'}}
      : refusal(409, 'Busy', {data: clashingItems});
  await app.dispatch(assignShiftSlot('slot', 'u4'));
  expect(app.getState().modal).toEqual({
    type: 'CLASH_ASSIGN_SLOT_MODAL',
    props: {id: 'slot', userId: 'u4', clashingItems},
  });
  expect(sltIsShiftSlotsUpdating(app.getState())).toBe(false);

  await app.dispatch(assignShiftSlot('slot', 'u4', true));
  expect(sltShiftSlotById(app.getState(), {shiftSlotId: 'slot'}).userId).toBe('u4');
});

test('when several slots are created, one that fails does not affect the others', async () => {
  app.answers['POST /shiftslots'] = ({body}) => {
    const {userId, roleId, shiftId} = body as Record<string, string>;
    return userId === 'busy' ? refusal(409) : {body: {id: `seat-${userId}`, userId, roleId, shiftId}};
  };
  const seats = ['u4', 'busy', 'u5'].map(userId => ({userId, roleId: 'barista'}));
  await app.dispatch(addAndAssignMultiple('s1', seats));
  expect(Object.keys(app.getState().entities.shiftSlots.list).sort()).toEqual(['seat-u4', 'seat-u5']);
  expect(getModalProps(app.getState())).toMatchObject({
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
    app.answers[call] = answer;
  }
  await operation(app.dispatch, app.getState);
  expect([getModalType(app.getState()) === 'ERROR_WARNING_MODAL', app.toasts]).toEqual([hasModal, told]);
  expect(sltIsShiftSlotsUpdating(app.getState())).toBe(false);
});
