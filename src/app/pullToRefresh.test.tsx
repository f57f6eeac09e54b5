import {fireEvent, screen} from '@testing-library/react-native';
import type {ComponentType} from 'react';
import {MyClaims} from '@/claims/screens/MyClaims';
import {MyPayslip} from '@/claims/screens/MyPayslip';
import {MyLeaves} from '@/leave/screens/MyLeaves';
import {openApp} from '@/testing/openApp';
import {until} from '@/testing/service';
import {MyTimesheet} from '@/timesheet/screens/MyTimesheet';
import {AnnouncementPage} from '@/wall/screens/AnnouncementPage';

const noHours = {aggregate: {}, list: {}};
const noWork = {Timesheets: {actual: noHours, scheduled: noHours}, Shifts: []};

test.each<[string, ComponentType, string, object]>([
  ['You have no claim submissions.', MyClaims, 'GET /claims/own', []],
  ['Looks like there are no new payslips for ', MyPayslip, 'GET /payruns/own', []],
  ['Upcoming', MyLeaves, 'GET /dayOffs', []],
  ['Clock in within the date range', MyTimesheet, 'GET /v2/timesheets/me', noWork],
  ['No announcements have been made', AnnouncementPage, 'GET /v2/announcement', []],
])('who reads "%s" can pull it down to look for news', async (text, Screen, call, body) => {
  const claimTypes = [{id: 'taxi', name: 'Taxi', status: 'ACTIVE'}];
  const app = openApp({as: 'employee', answers: {[call]: {body}, 'GET /claim-types': {body: claimTypes}}});
  app.openScreen(Screen);
  fireEvent(await screen.findByText(text, {exact: false}), 'refresh');
  await until(() => app.sent(call).length === 2);
});
