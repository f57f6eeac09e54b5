/*
 * Follows two ways into an organisation through the running service: asking to join with an invite
 * code, and signing up a business on the web. Requests are sent as a given user through
 * service.as, and the outcome is read back through other endpoints. Within a test the steps build
 * on each other, so their order matters.
 */
import {startTestService, type TestService} from '../testing';

/**
 * Replaced before each test and stopped after it, so no test depends on the service of another.
 */
let service: TestService;
beforeEach(async () => {
  service = await startTestService();
});
afterEach(() => service.stop());

test('who asks to join gets a place once a manager of that organisation has agreed', async () => {
  const noah = service.as('u6');
  // Sent in lower case, which also covers the conversion to upper case.
  const {body: request} = await noah('POST', '/join-org-requests', {inviteCode: 'kopi'});
  const approve = async (uid: string) =>
    (await service.as(uid)('POST', `/join-org-requests/${request.id}/approve`)).status;
  // The calls run one after another, and none may settle the request, which has to be still listed
  // in the next step.
  expect([await approve('u6'), await approve('u4'), await approve('u41')]).toEqual([403, 403, 404]);
  expect((await service.as('u1')('GET', '/join-org-requests')).body).toMatchObject([{userId: 'u6'}]);

  expect(await approve('u1')).toBe(200);
  // The same manager is refused the second time, as the request is no longer pending.
  expect(await approve('u1')).toBe(400);
  expect((await noah('GET', '/join-org-requests/own')).body).toMatchObject([{status: 'APPROVED'}]);
  expect((await noah('GET', '/section-users?userId=u6')).body).toMatchObject([{sectionId: 'orchard'}]);
});

test('a business that is signed up on the web belongs to whoever did it', async () => {
  const body = new URLSearchParams({
    phoneNumber: '+65 8100 0007',
    firstName: 'Maya',
    lastName: 'Lim',
    business: 'Laksa Lane',
    outlet: 'Katong',
  });
  await fetch(`${service.address}/web/signup`, {method: 'POST', body});
  const maya = service.as('u7');
  // An exact match, so any further flag would fail the test.
  expect((await maya('GET', '/organisations/details')).body.flags).toEqual({
    bofuFormSubmitterId: 'u7',
    isFeedbackEnabled: false,
  });
  expect((await maya('GET', '/sections')).body).toMatchObject([{name: 'Katong'}]);
  expect((await maya('GET', '/staff')).body).toMatchObject({u7: {orgUser: {accessLevel: 'owner'}}});
});
