/*
 * Sends requests to a running test service the way the app would and checks the replies, from
 * scheduling and sign-up to staff, access, announcements and coins. The service variable is shared
 * by the tests, and start replaces what it holds, so a test begins with fresh demo data and sees
 * nothing of the one before. Inside a test the order matters: later requests use the ids and the
 * state that earlier ones left. Callers come from service.as, which takes a user id, while
 * service.send is used with a given token or with none.
 */
import {startTestService, type TestService} from '../testing';

let service: TestService;
const start = async (now?: string) => {
  // On the very first call there is no service yet, hence the question mark. Later the old one is
  // stopped before the variable is overwritten, since nothing else would hold on to it.
  await service?.stop();
  service = await startTestService(now);
};
beforeEach(() => start());
// start has already stopped the earlier services, so only the last one is left to stop.
afterAll(() => service.stop());

test('a week is copied, published, paged through and deleted, unless somebody clocked in during it', async () => {
  // The demo data depends on the clock, so this test fixes it: 04:00 UTC on this Wednesday is noon
  // in Singapore. It replaces the service that beforeEach has just started.
  await start('2024-03-06T04:00:00Z');
  const manager = service.as('u2');
  const copy = {start: '2024-03-18', sectionId: 'orchard', cloneWeekId: 'week-orchard-2024-03-04'};
  const {body: week} = await manager('POST', '/v2/weeks', {...copy, cloneAssignedSlotSetting: 'FULLTIME_ONLY'});
  expect(week).toMatchObject({start: '2024-03-18', status: 'assigning'});
  const shifts: {timeStart: string; ShiftSlots: {userId: string | null; ClockRecords: object[]}[]}[] = week.Shifts;
  const seats = shifts.flatMap(({ShiftSlots}) => ShiftSlots.map(({userId}) => userId));
  // FULLTIME_ONLY keeps the seats of full-time staff and opens the others: u4 is still seated in
  // the copy, and u5, who works part time, is not.
  expect(['u4', 'u5'].map(userId => seats.includes(userId))).toEqual([true, false]);
  expect(shifts.map(({timeStart}) => timeStart)).toContain('2024-03-20T03:55:00.000Z');
  // The copy takes over shifts and seats but no attendance, even though its source week has some.
  expect(shifts.flatMap(({ShiftSlots}) => ShiftSlots.flatMap(({ClockRecords}) => ClockRecords))).toEqual([]);
  expect((await manager('POST', '/v2/weeks', copy)).status).toBe(400);

  expect((await manager('POST', `/v2/weeks/publish/${week.id}`, {status: 'published'})).body.status).toBe('published');
  expect((await manager('GET', `/v2/weeks/${week.id}`)).body.status).toBe('published');
  expect((await manager('POST', `/weeks/unpublish/${week.id}`)).body.status).toBe('assigning');

  // With these four the orchard section has eight weeks in a row, from 02-26 to 04-15, which is
  // enough to fill more than one page.
  for (const start of ['2024-03-25', '2024-04-01', '2024-04-08', '2024-04-15']) {
    await manager('POST', '/v2/weeks', {start, sectionId: 'orchard'});
  }
  const page = async (from: string, ascending: boolean) => {
    const {data, next} = (await manager('GET', `/v2/weeks?ascending=${ascending}&from=${from}&sectionId=orchard`)).body;
    return [data.map((listed: {start: string}) => listed.start.slice(5)), next];
  };
  // A page holds five weeks, and next is the start of the first week that did not fit. Asking
  // again from that date, as below, gives the rest and a next of null. Backwards, the week asked
  // for comes first as well.
  expect(await page('2024-03-11', true)).toEqual([['03-11', '03-18', '03-25', '04-01', '04-08'], '2024-04-15']);
  expect(await page('2024-04-15', true)).toEqual([['04-15'], null]);
  expect(await page('2024-03-11', false)).toEqual([['03-11', '03-04', '02-26'], null]);

  expect((await manager('DELETE', `/v2/weeks/${week.id}`)).body).toEqual({id: week.id});
  // The range covers 03-11 and 03-18, and as the latter has just been deleted, one week remains.
  expect((await manager('GET', '/v3/weeks/orchard?end=2024-03-24&start=2024-03-11')).body).toHaveLength(1);
  expect((await manager('DELETE', '/v2/weeks/week-orchard-2024-03-04')).body.errorDetail).toEqual({code: 'WEEK-1'});
});

test('somebody new finishes the sign-up, asks to join a team and takes it back', async () => {
  const maya = service.as('u7');
  const {body} = await maya('PATCH', '/users/own', {firstName: 'Maya', email: 'maya@example.com'});
  expect(body.user).toMatchObject({completedSignUp: true, firstName: 'Maya'});
  expect((await maya('GET', '/user-and-org-user-detail/own')).body.completedSignUp).toBe(true);

  const join = (inviteCode: string) => maya('POST', '/join-org-requests', {inviteCode});
  expect((await join('TEA')).status).toBe(400);
  const {body: request} = await join('KOPI');
  await maya('POST', `/join-org-requests/${request.id}/cancel`, {id: request.id});
  // toMatchObject also compares the length of an array, so this proves that the refused code left
  // no request behind and that cancelling keeps the row.
  expect((await maya('GET', '/join-org-requests/own')).body).toMatchObject([{id: request.id, status: 'CANCELLED'}]);
});

test('staff are added, moved between sections and jobs, and work nowhere once they have left', async () => {
  const manager = service.as('u2');
  const noah = {firstName: 'Noah', phoneNumber: '+65 8100 0006', contractType: 'parttime', accessLevel: 'employee'};
  // A function, so that the same person can be sent twice: the second time is refused.
  const add = () => manager('POST', '/v2/staff/add', {newUsers: [noah], sectionId: 'tampines'});
  const [added] = (await add()).body.data;
  expect(added).toMatchObject({uid: 'u6', SectionUsers: [{sectionId: 'tampines', userId: 'u6'}]});
  expect((await add()).status).toBe(400);
  await manager('POST', '/v2/staff/invite', {userIds: ['u6'], sectionId: 'tampines'});

  // The route reads only userId from each user, which is why orgUserId can be anything here.
  await manager('POST', '/section-users', {users: [{userId: 'u6', orgUserId: 'any'}], sectionId: 'orchard'});
  await manager('POST', '/section-users/bulk-destroy', {userIds: ['u6'], sectionId: 'tampines'});
  // One link is left after the move: the new section was added and the old one taken away, and
  // neither step touches the other link.
  expect((await manager('GET', '/section-users?userId=u6')).body).toMatchObject([{sectionId: 'orchard'}]);
  const {body: link} = await manager('POST', '/userRoles', {userId: 'u6', roleId: 'cook'});
  expect((await manager('GET', '/userRoles/u6')).body).toEqual([link]);
  await manager('DELETE', `/userRoles/${link.id}`);
  expect((await manager('GET', '/userRoles/u6')).body).toEqual([]);

  const own = service.as('u6');
  expect((await own('GET', '/org-user-details/own')).body).toMatchObject({allowSubmitEAR: true, defaultLeaveHour: 8});
  await own('POST', '/staff/remove', {userId: 'u6', orgId: 'kopi-corner'});
  expect((await manager('GET', '/staff')).body.u6.orgUser.status).toBe('INACTIVE');
  // Somebody who has left still gets an answer, but an empty list. Reactivating brings the
  // sections back without adding the person again.
  expect((await own('GET', '/sections')).body).toEqual([]);
  await manager('POST', '/staff/reactivate', {userId: 'u6', orgId: 'kopi-corner'});
  expect((await own('GET', '/sections')).body).not.toEqual([]);
});

test('a changed access level shows in the staff list and holds for tokens that were given before', async () => {
  // The token is taken before the change and used again after it, so the 403 below shows that the
  // access level is looked up for each request and not read from the token.
  const token = await service.tokenOf('u2');
  const mayAdd = async () => (await service.send('POST', '/roles/', {name: 'Baker'}, token)).status;
  expect(await mayAdd()).toBe(200);
  await service.as('u1')('PATCH', '/orguser/kopi-corner-u2', {accessLevel: 'supervisor', contractType: 'fulltime'});
  expect(await mayAdd()).toBe(403);
  await service.send('PATCH', '/demo/users/u2', {accessLevel: 'employee'});
  expect((await service.as('u1')('GET', '/staff')).body.u2.orgUser.accessLevel).toBe('employee');
});

test('an announcement reaches its recipients only, and its report tells who has acknowledged it', async () => {
  // 23:30 UTC on 5 March is 07:30 on 6 March in Singapore, so a filter that went by the UTC date
  // would miss the announcement below.
  await start('2024-03-05T23:30:00Z');
  const manager = service.as('u2');
  const {body: created} = await manager('POST', '/announcement', {
    sectionIds: ['orchard'],
    contractType: 'parttime',
    message: 'Wash your hands',
    isCompulsory: true,
  });
  const rows: {id: string; userId: string}[] = created.AnnouncementRecipients;
  // The part-time staff of the section come first, and the sender is added at the end although the
  // filter does not choose managers.
  expect(rows.map(({userId}) => userId)).toEqual(['u5', 'u22', 'u2']);
  const count = async (uid: string) => (await service.as(uid)('GET', '/v2/announcement?')).body.length;
  // u1 is no recipient of the new announcement but can see it, while u4 sees none at all.
  expect([await count('u4'), await count('u5'), await count('u1')]).toEqual([0, 2, 2]);
  expect((await service.as('u4')('GET', `/announcement/${created.id}`)).status).toBe(404);
  // in Singapore the next day has begun
  const {body: today} = await manager('GET', '/v2/announcement?end=2024-03-06&start=2024-03-06');
  // One of three has acknowledged before anybody was asked to: the sender counts from the
  // beginning, as the date beside the last name in the report shows.
  expect(today).toMatchObject([{announcement: {id: created.id}, count: {acknowledged: 1, total: 3}}]);

  // The first row belongs to u5. For u4 it is answered with 404, as if it did not exist.
  const acknowledge = (uid: string) => service.as(uid)('PATCH', `/recipient/${rows[0]?.id}`, {acknowledge: true});
  expect((await acknowledge('u4')).status).toBe(404);
  expect((await acknowledge('u5')).body).toMatchObject({isRead: true, acknowledgedAt: expect.any(String)});
  const {body: link} = await manager('POST', `/announcement/${created.id}/export`);
  // The link is fetched without a token. A name with nothing after the comma has not acknowledged
  // yet.
  expect(await (await fetch(link)).text()).toMatch(
    /^Name,Acknowledged\nWei Jie Ong,2.*\nNurul Huda,\nMei Ling Tan,2.*$/,
  );

  await manager('DELETE', `/announcement/${created.id}`);
  expect(await count('u5')).toBe(1);
});

test('coins are spent once: what is too dear is refused, what is withdrawn is paid back', async () => {
  await service.send('PATCH', '/demo/users/u2', {orgId: 'matcha-stand'});
  const meiLing = service.as('u2');
  const balance = async () => (await meiLing('GET', '/engagement-coins/own')).body.availBalance;
  const order = (reward: string) => meiLing('POST', `/rewards-redemption-applications/create/${reward}`);
  expect((await order('apron')).status).toBe(400);
  const {body: application} = await order('mug');
  // If the gift card below costs 100, the figures fit a start of 200 and a mug of 120: 200 - 120 =
  // 80, cancelling brings back 200, and 200 - 100 = 100.
  expect(await balance()).toBe(80);
  await meiLing('POST', `/rewards-redemption-applications/${application.id}/cancel`);
  const history = `/engagement-reward-redemption-applications/${application.id}/histories`;
  expect((await meiLing('GET', history)).body).toMatchObject([{status: 'PENDING'}, {status: 'CANCELLED'}]);

  const [card] = (await meiLing('GET', '/rfr/productLines/books/products')).body;
  await meiLing('POST', '/rfr/redeem', {productId: card.id, amount: 10, coinPrice: 100});
  expect(await balance()).toBe(100);
  const {body: cards} = await meiLing('GET', '/rfr/virtual-cards/own');
  expect(cards.at(-1)).toMatchObject({productDetail: {name: card.name}});
});
