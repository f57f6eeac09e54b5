import {screen} from '@testing-library/react-native';
import * as notifyModule from '@/core/notify';
import {listDayOffTypes, listOwnDayOffBalanceAuditItemsFamily} from '@/store/leave/actions';
import {ProfileRoutes} from '@/store/navigation/routes';
import {fetchOwnOrgUserDetail} from '@/store/team/actions';
import {openApp} from '@/testing/openApp';
import {press} from '@/testing/screen';
import {ProfileStack} from './stacks';

test('a record that can’t be drawn takes only its screen, which can be tried again', async () => {
  // React tells of every error that a boundary has caught
  jest.spyOn(console, 'error').mockImplementation();
  const notify = jest.spyOn(notifyModule, 'notify');
  const app = openApp({as: 'employee'});
  const broken = {id: 'a', userId: 'me', createdBy: 'me', recordType: 'RESET', dayOffTypeId: 'annual'};
  app.answers['GET /day-off-balance-audit'] = {body: {dayOffBalanceAuditItems: [broken, {...broken, id: 'b'}]}};
  app.dispatch(listDayOffTypes.success({}));
  app.dispatch(fetchOwnOrgUserDetail.success(null));
  app.show(<ProfileStack initialRouteName={ProfileRoutes.MY_LEAVES} />);
  await screen.findByText(/^Something went wrong/);
  screen.getByRole('heading', {name: 'My Leaves'});
  expect(notify).toHaveBeenCalledWith(expect.anything(), {
    errorClass: 'ErrorBoundary',
    metadata: {screen: 'My Leaves', info: expect.any(String)},
  });

  app.dispatch(listOwnDayOffBalanceAuditItemsFamily.success({}));
  press('Try again');
  await screen.findByText('Add Leave');
});
