import type {Page} from 'playwright-core';
import {press, tap} from './controls';
import {enterNumber, openWorld} from './world';

const world = openWorld();

const signIn = async (page: Page, person: number) => {
  await enterNumber(page, person);
  await page.getByLabel('AuthCodeInput').fill('123456');
};

test('somebody asks to join a team by its code, is refused, asks again, and is let in', async () => {
  const page = await world.open();
  await signIn(page, 6);
  await tap(page, 'Join an existing team');
  const ask = async (code: string) => {
    await page.getByLabel('Invite Code').fill(code);
    await page.getByLabel('InviteCodeButton').click();
  };
  await ask('TEA');
  await page.getByText('This invite code is not valid').waitFor();
  await ask('KOPI');
  await page.getByText('successfully sent').waitFor();

  const manager = await page.context().newPage();
  await manager.goto(`${world.service}/web/join-requests`);
  await tap(manager, 'Reject');
  await manager.getByText('Nobody waits').waitFor();
  await Promise.all([page.waitForResponse(/join-org-requests\/own/), page.getByLabel('Back').click()]);
  await tap(page, 'Join an existing team');
  await page.getByLabel('CreateNewJoinRequest').click();

  // the request is made even if the user goes back before the answer
  await world.tell('POST', '/demo/answer', {method: 'POST', path: '/join-org-requests', delay: 500});
  const list = page.waitForResponse(
    async reply => reply.url().endsWith('/join-org-requests/own') && (await reply.text()).includes('PENDING'),
  );
  await ask('KOPI');
  await page.getByLabel('Back').click();
  await list;
  await tap(page, 'Join an existing team');
  await page.getByText('successfully sent').waitFor();

  await manager.reload();
  await tap(manager, 'Approve');
  await page.getByText('Hey Noah!').waitFor();
});

test('somebody signs a business up, adds staff, and sets up its fixed week', async () => {
  const page = await world.open();
  const [form] = await Promise.all([page.context().waitForEvent('page'), tap(page, 'Set up new business')]);
  const answers = ['+65 8100 0007', 'Maya', 'Lim', 'Laksa Lane', 'Katong'];
  for (const [index, answer] of answers.entries()) await form.locator('input').nth(index).fill(answer);
  await tap(form, 'Sign up');
  await form.getByText('Laksa Lane is ready').waitFor();
  await form.close();

  await signIn(page, 7);
  await tap(page, 'I ACCEPT');
  await page.getByText('Privacy Policy', {exact: true}).waitFor();
  await tap(page, 'I ACCEPT');
  await page.getByLabel('Email').fill('maya');
  await tap(page, 'NEXT');
  await tap(page, 'Photo album');
  await page.getByText('Change Photo').waitFor();
  await tap(page, 'NEXT');
  await tap(page, 'Add Staff via Contact Book');
  await tap(page, 'Hui Min Tan');
  await tap(page, 'Done');
  await tap(page, 'Submit');
  await press(page, 'OK');

  // an address that the service refuses can be corrected
  const refusal = {method: 'PATCH', path: '/users/own', status: 400, body: {message: 'This email is not valid'}};
  await world.tell('POST', '/demo/answer', refusal);
  await page.getByText('Skip', {exact: true}).first().click();
  await page.getByText('This email is not valid').waitFor();
  for (const text of ['Skip for now', 'Change Photo', 'Contact Support']) {
    await page.getByLabel('Back').click();
    await page.getByText(text).waitFor();
  }
  await page.getByLabel('Email').fill('maya@example.com');
  await tap(page, 'NEXT');
  await tap(page, "I'll upload this later.");
  await tap(page, 'Skip for now');
  await page.getByText('Skip', {exact: true}).first().click();

  await page.getByLabel('Fixed Time').click();
  await tap(page, 'Next');
  for (const field of ['Mon Start', 'Mon End']) {
    await page.getByLabel(field).click();
    await press(page, 'OK');
  }
  await page.getByLabel('Mon Break').fill('60');
  const [request] = await Promise.all([page.waitForRequest(/\/sections\//), tap(page, 'Next')]);
  expect(request.postDataJSON()).toEqual({
    attendanceMethod: 'AUTO_ASSIGN',
    recurringShiftRules: {monday: {startTime: '09:00', endTime: '18:00', breakDuration: '60'}},
  });
  await page.getByRole('tablist').waitFor();
});
