/*
 * Tests how people come to belong to an organisation, by asking to join with an invite code or by
 * signing up a business of their own. The tests talk to a running service over its calls, acting
 * as different users through service.as. Each test starts a service of its own and stops it
 * afterwards.
 */
import {startTestService, type TestService} from '../testing';

let service: TestService;
beforeEach(async () => {
  service = await startTestService();
});
afterEach(() => service.stop());

test('a new person finishes the sign-up, asks to join a team and cancels the request', async () => {
  const maya = service.as('u7');
  const {body} = await maya('PATCH', '/users/own', {firstName: 'Maya', email: 'maya@example.com'});
  expect(body.user).toMatchObject({completedSignUp: true, firstName: 'Maya'});
  expect((await maya('GET', '/user-and-org-user-detail/own')).body.completedSignUp).toBe(true);

  const join = (inviteCode: string) => maya('POST', '/join-org-requests', {inviteCode});
  // An unknown code is refused. The next test sends 'kopi' in small letters, so upper and lower
  // case both have to work.
  expect((await join('TEA')).status).toBe(400);
  const {body: request} = await join('KOPI');
  await maya('POST', `/join-org-requests/${request.id}/cancel`, {id: request.id});
  expect((await maya('GET', '/join-org-requests/own')).body).toMatchObject([{id: request.id, status: 'CANCELLED'}]);
});

test('a person who asks to join gets a place once a manager of that organisation has agreed', async () => {
  const noah = service.as('u6');
  const {body: request} = await noah('POST', '/join-org-requests', {inviteCode: 'kopi'});
  const approve = async (uid: string) =>
    (await service.as(uid)('POST', `/join-org-requests/${request.id}/approve`)).status;
  // The calls run one after another, and all must fail without deciding the request: the applicant
  // and u4 may not approve, and for u41 it does not exist.
  expect([await approve('u6'), await approve('u4'), await approve('u41')]).toEqual([403, 403, 404]);
  expect((await service.as('u1')('GET', '/join-org-requests')).body).toMatchObject([{userId: 'u6'}]);

  expect(await approve('u1')).toBe(200);
  // A request can be decided only once.
  expect(await approve('u1')).toBe(400);
  expect((await noah('GET', '/join-org-requests/own')).body).toMatchObject([{status: 'APPROVED'}]);
  // The approval must also have given the new member a section.
  expect((await noah('GET', '/section-users?userId=u6')).body).toMatchObject([{sectionId: 'orchard'}]);
});

test('a business belongs to the person who signs it up on the web', async () => {
  const body = new URLSearchParams({
    phoneNumber: '+65 8100 0007',
    firstName: 'Maya',
    lastName: 'Lim',
    business: 'Laksa Lane',
    outlet: 'Katong',
  });
  // The form is posted directly, without acting as a user. The checks that follow show that the
  // business ended up with u7, as its owner.
  await fetch(`${service.address}/web/signup`, {method: 'POST', body});
  const maya = service.as('u7');
  expect((await maya('GET', '/organisations/details')).body.flags).toEqual({
    bofuFormSubmitterId: 'u7',
    isFeedbackEnabled: false,
  });
  expect((await maya('GET', '/sections')).body).toMatchObject([{name: 'Katong'}]);
  expect((await maya('GET', '/staff')).body).toMatchObject({u7: {orgUser: {accessLevel: 'owner'}}});
});
