import type {Page} from 'playwright-core';
import {enterNumber, openWorld} from './world';

const world = openWorld();

const signIn = async (page: Page, person: number) => {
  await enterNumber(page, person);
  await page.getByLabel('AuthCodeInput').fill('123456');
};
const press = (page: Page, name: string) => page.getByText(name, {exact: true}).last().click();

test('somebody asks to join a team by its code, is refused, asks again, and is let in', async () => {
  const page = await world.open();
  await signIn(page, 6);
  await press(page, 'Join an existing team');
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
  await press(manager, 'Reject');
  await manager.getByText('Nobody waits').waitFor();
  await Promise.all([page.waitForResponse(/join-org-requests\/own/), page.getByLabel('Back').click()]);
  await press(page, 'Join an existing team');
  await page.getByLabel('CreateNewJoinRequest').click();

  // who goes back while the code is on its way finds the request all the same
  await world.tell('POST', '/demo/answer', {method: 'POST', path: '/join-org-requests', delay: 500});
  const list = page.waitForResponse(
    async reply => reply.url().endsWith('/join-org-requests/own') && (await reply.text()).includes('PENDING'),
  );
  await ask('KOPI');
  await page.getByLabel('Back').click();
  await list;
  await press(page, 'Join an existing team');
  await page.getByText('successfully sent').waitFor();

  await manager.reload();
  await press(manager, 'Approve');
  await page.getByText('Hey Noah!').waitFor();
});

test('somebody signs a business up, adds staff, and sets up its fixed week', async () => {
  const page = await world.open();
  const [form] = await Promise.all([page.context().waitForEvent('page'), press(page, 'Set up new business')]);
  const answers = ['+65 8100 0007', 'Maya', 'Lim', 'Laksa Lane', 'Katong'];
  for (const [index, answer] of answers.entries()) await form.locator('input').nth(index).fill(answer);
  await press(form, 'Sign up');
  await form.getByText('Laksa Lane is ready').waitFor();
  await form.close();

  await signIn(page, 7);
  await press(page, 'I ACCEPT');
  await page.getByText('Privacy Policy', {exact: true}).waitFor();
  await press(page, 'I ACCEPT');
  await page.getByLabel('Email').fill('maya');
  await press(page, 'NEXT');
  await press(page, 'Photo album');
  await page.getByText('Change Photo').waitFor();
  await press(page, 'NEXT');
  await press(page, 'Add Staff via Contact Book');
  await press(page, 'Hui Min Tan');
  await press(page, 'Done');
  await press(page, 'Submit');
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
  await press(page, 'NEXT');
  await press(page, "I'll upload this later.");
  await press(page, 'Skip for now');
  await page.getByText('Skip', {exact: true}).first().click();

  await page.getByLabel('Fixed Time').click();
  await press(page, 'Next');
  for (const field of ['Mon Start', 'Mon End']) {
    await page.getByLabel(field).click();
    await page.getByTestId('RoundedButton-OK').click();
  }
  await page.getByLabel('Mon Break').fill('60');
  const [request] = await Promise.all([page.waitForRequest(/\/sections\//), press(page, 'Next')]);
  expect(request.postDataJSON()).toEqual({
    attendanceMethod: 'AUTO_ASSIGN',
    recurringShiftRules: {monday: {startTime: '09:00', endTime: '18:00', breakDuration: '60'}},
  });
  await page.getByRole('tablist').waitFor();
});
