/*
 * Takes one announcement through its life against a newly started service: it is sent, counted,
 * acknowledged, exported and deleted. The steps build on each other, so their order matters.
 */
import {startTestService, type TestService} from '../testing';

let service: TestService;
beforeEach(async () => {
  // This is 07:30 on 6 March in Singapore, so the filter by day further down would miss the
  // announcement if it used the UTC date.
  service = await startTestService('2024-03-05T23:30:00Z');
});
afterEach(() => service.stop());

test('an announcement reaches its recipients only, and its report tells who has acknowledged it', async () => {
  const manager = service.as('u2');
  const {body: created} = await manager('POST', '/announcement', {
    sectionIds: ['orchard'],
    contractType: 'parttime',
    message: 'Wash your hands',
    isCompulsory: true,
  });
  const rows: {id: string; userId: string}[] = created.AnnouncementRecipients;
  // The author u2 comes last because that row is added after those of the chosen staff.
  expect(rows.map(({userId}) => userId)).toEqual(['u5', 'u22', 'u2']);
  const count = async (uid: string) => (await service.as(uid)('GET', '/v2/announcement?')).body.length;
  // One announcement was there for u5 before, so the new one makes two and the deletion at the end
  // leaves one.
  expect([await count('u4'), await count('u5'), await count('u1')]).toEqual([0, 2, 2]);
  expect((await service.as('u4')('GET', `/announcement/${created.id}`)).status).toBe(404);
  // in Singapore the next day has begun
  const {body: today} = await manager('GET', '/v2/announcement?end=2024-03-06&start=2024-03-06');
  // The one acknowledgement so far is the author's own.
  expect(today).toMatchObject([{announcement: {id: created.id}, count: {acknowledged: 1, total: 3}}]);

  // The first row belongs to u5, so u4 gets a 404 for it.
  const acknowledge = (uid: string) => service.as(uid)('PATCH', `/recipient/${rows[0]?.id}`, {acknowledge: true});
  expect((await acknowledge('u4')).status).toBe(404);
  expect((await acknowledge('u5')).body).toMatchObject({isRead: true, acknowledgedAt: expect.any(String)});
  const {body: link} = await manager('POST', `/announcement/${created.id}/export`);
  expect(await (await fetch(link)).text()).toMatch(
    /^Name,Acknowledged\nWei Jie Ong,2.*\nNurul Huda,\nMei Ling Tan,2.*$/,
  );

  await manager('DELETE', `/announcement/${created.id}`);
  expect(await count('u5')).toBe(1);
});
