import {getModalProps} from '@/store/app/selectors';
import {fetchOwnJoinOrgRequest, requestJoinOrg} from '@/store/onboarding/actions';
import {sltLastestJoinOrgRequest} from '@/store/onboarding/selectors';
import {openApp} from '@/testing/openApp';
import {press} from '@/testing/screen';
import {refusal, until} from '@/testing/service';
import {JoinOrgRequestSent} from './screens/JoinOrgRequestSent';

test('the newest request to join a team can be withdrawn, also while the list of requests can’t be loaded', async () => {
  const own = 'GET /join-org-requests/own';
  const requests = [{id: 'old', status: 'REJECTED', createdAt: '2024-03-01T00:00:00.000Z'} as const];
  const app = openApp({answers: {'POST /join-org-requests': {body: {}}, [own]: refusal(500)}});
  const listings = (count: number) => until(() => app.sent(own).length >= count);
  app.dispatch(fetchOwnJoinOrgRequest.success(requests));
  app.openScreen(JoinOrgRequestSent);
  app.dispatch(requestJoinOrg.request({inviteCode: 'KOPI'}));
  await listings(1);

  const sent = {id: 'new', status: 'PENDING', createdAt: '2024-03-04T00:00:00.000Z'};
  app.answers[own] = {body: [...requests, sent]};
  app.answers['POST /join-org-requests/new/cancel'] = () => {
    app.answers[own] = refusal(500);
    return {body: {}};
  };
  press('Withdraw Join Request');
  (getModalProps(app.getState()) as {buttonPress: () => void}).buttonPress();
  await until(() => app.sent('POST /join-org-requests/new/cancel').length === 1);
  await listings(3);
  expect(sltLastestJoinOrgRequest(app.getState())).toBeUndefined();
});
