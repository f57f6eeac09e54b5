import {screen} from '@testing-library/react-native';
import {fetchDayOff} from '@/store/leave/actions';
import {showOrgDetails} from '@/store/profile/actions';
import {fetchShiftsLegacy} from '@/store/schedule/actions';
import {openApp} from '@/testing/openApp';
import {press} from '@/testing/screen';
import {ShiftSlotDayOffTab} from './screens/ShiftSlotDayOffTab';

test.each([
  ['2024-03-04', 1],
  ['2024-03-05', 0],
])('with a lock at %s, leave in the screen of a slot has %i delete buttons', async (hoursLockedBefore, buttons) => {
  const app = openApp({as: 'manager'});
  const hours = {timeStart: '2024-03-05T01:00:00.000Z', timeEnd: '2024-03-05T09:00:00.000Z'};
  const dayOff = {id: 'd1', userId: 'u5', date: '2024-03-05', typeId: 'annual', dayType: 'HALFDAY'};
  app.dispatch(showOrgDetails.success({id: 'kopi', timezone: 'Asia/Singapore', hoursLockedBefore} as never));
  app.dispatch(fetchDayOff.success({DayOffs: {d1: dayOff}} as never));
  app.dispatch(
    fetchShiftsLegacy.success({
      Shifts: {shift: {id: 'shift', ShiftSlots: ['slot'], ...hours}},
      ShiftSlots: {slot: {id: 'slot', shiftId: 'shift', userId: 'u5', ...hours}},
    }),
  );
  app.openScreen(ShiftSlotDayOffTab, {shiftId: 'shift', shiftSlotId: 'slot'});
  press('Off and Leaves');
  await screen.findByLabelText('Reason');
  expect(screen.queryAllByLabelText('Delete')).toHaveLength(buttons);
});
