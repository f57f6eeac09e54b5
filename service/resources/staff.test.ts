/*
 * Follows a person through hiring, moving, leaving and returning, and checks that access levels
 * take effect at once. Each test gets its own service, so the second starts from untouched data
 * and does not depend on the first.
 */
import {startTestService, type TestService} from '../testing';

let service: TestService;
beforeEach(async () => {
  service = await startTestService();
});
afterEach(() => service.stop());

test('staff are added, moved between sections and jobs, and work nowhere once they have left', async () => {
  const manager = service.as('u2');
  const noah = {firstName: 'Noah', phoneNumber: '+65 8100 0006', contractType: 'parttime', accessLevel: 'employee'};
  const add = () => manager('POST', '/v2/staff/add', {newUsers: [noah], sectionId: 'tampines'});
  // The answer has the id u6 and not a random one, because the phone number leads to a person who
  // is already known.
  const [added] = (await add()).body.data;
  expect(added).toMatchObject({uid: 'u6', SectionUsers: [{sectionId: 'tampines', userId: 'u6'}]});
  // The same number a second time is refused, as the person now has a place here.
  expect((await add()).status).toBe(400);
  await manager('POST', '/v2/staff/invite', {userIds: ['u6'], sectionId: 'tampines'});

  // The new section is joined before the old one is left.
  await manager('POST', '/section-users', {users: [{userId: 'u6', orgUserId: 'any'}], sectionId: 'orchard'});
  await manager('POST', '/section-users/bulk-destroy', {userIds: ['u6'], sectionId: 'tampines'});
  expect((await manager('GET', '/section-users?userId=u6')).body).toMatchObject([{sectionId: 'orchard'}]);
  const {body: link} = await manager('POST', '/userRoles', {userId: 'u6', roleId: 'cook'});
  expect((await manager('GET', '/userRoles/u6')).body).toEqual([link]);
  await manager('DELETE', `/userRoles/${link.id}`);
  expect((await manager('GET', '/userRoles/u6')).body).toEqual([]);

  const own = service.as('u6');
  expect((await own('GET', '/org-user-details/own')).body).toMatchObject({allowSubmitEAR: true, defaultLeaveHour: 8});
  // People may remove themselves without being managers.
  await own('POST', '/staff/remove', {userId: 'u6', orgId: 'kopi-corner'});
  // Leaving keeps the place and only changes its status, which is what makes the return below
  // possible.
  expect((await manager('GET', '/staff')).body.u6.orgUser.status).toBe('INACTIVE');
  expect((await own('GET', '/sections')).body).toEqual([]);
  await manager('POST', '/staff/reactivate', {userId: 'u6', orgId: 'kopi-corner'});
  expect((await own('GET', '/sections')).body).not.toEqual([]);
});

test('a changed access level shows in the staff list and holds for tokens that were given before', async () => {
  const token = await service.tokenOf('u2');
  // The same token is sent each time, so a change from 200 to 403 cannot come from a new token.
  const mayAdd = async () => (await service.send('POST', '/roles/', {name: 'Baker'}, token)).status;
  expect(await mayAdd()).toBe(200);
  await service.as('u1')('PATCH', '/orguser/kopi-corner-u2', {accessLevel: 'supervisor', contractType: 'fulltime'});
  expect(await mayAdd()).toBe(403);
  await service.send('PATCH', '/demo/users/u2', {accessLevel: 'employee'});
  expect((await service.as('u1')('GET', '/staff')).body.u2.orgUser.accessLevel).toBe('employee');
});
