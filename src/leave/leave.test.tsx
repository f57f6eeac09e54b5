import {screen} from '@testing-library/react-native';
import type {AccessLevel} from '@/model/user';
import {fetchDayOff} from '@/store/leave/actions';
import {showOrgDetails} from '@/store/profile/actions';
import {openApp} from '@/testing/openApp';
import {see} from '@/testing/screen';
import {DisplayDayOffApplicationContainer} from './screens/DisplayDayOffApplication';
import {EditDayOff} from './screens/EditDayOff';

const dayOff = {id: 'd1', userId: 'me', date: '2024-03-05', typeId: 'annual', dayType: 'FULLDAY'} as const;
const application = {
  id: 'a1',
  userId: 'me',
  typeId: 'annual',
  startDate: dayOff.date,
  endDate: dayOff.date,
  status: 'APPROVED',
  createdAt: '2024-02-01T00:00:00.000Z',
} as const;

test.each<[AccessLevel, string | null, number]>([
  ['manager', null, 1],
  ['manager', dayOff.date, 0],
  ['employee', null, 0],
])('a %s sees the button that deletes leave, with a lock at %s: %d', async (as, hoursLockedBefore, buttons) => {
  const app = openApp({as});
  app.dispatch(showOrgDetails.success({id: 'kopi', timezone: 'Asia/Singapore', hoursLockedBefore} as never));
  app.openScreen(EditDayOff, {dayOff});
  await screen.findByLabelText('Reason');
  expect(screen.queryAllByLabelText('Delete')).toHaveLength(buttons);
});

test('leave whose application has not been loaded shows the day, and then the application', async () => {
  const app = openApp({as: 'employee'});
  const record = {...dayOff, reason: 'Wedding', applicationId: 'a1', DayOffApplication: {id: 'a1', status: 'APPROVED'}};
  app.dispatch(fetchDayOff.success({DayOffs: {d1: record}} as never));
  const answer = app.holdAnswer('GET /day-off-applications', {
    body: [
      {...application, dayTypeBreakdowns: [{date: dayOff.date, dayType: 'FULLDAY'}], reason: 'My sister’s wedding'},
    ],
  });
  app.openScreen(DisplayDayOffApplicationContainer, {dayOffId: 'd1'});
  await screen.findByText('Wedding');
  answer();
  await screen.findByText('My sister’s wedding');
  see('Accepted');
});
