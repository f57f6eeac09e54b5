import {openMore, readTabs} from './controls';
import {openWorld} from './world';

const world = openWorld();

test('when the service moves somebody to another organisation, the tabs change and the open one stays open', async () => {
  const page = await world.open();
  await world.signIn(page, 2);
  await openMore(page);
  await page.getByText('Kopi Corner').waitFor();
  await world.tell('PATCH', '/demo/users/u2', {orgId: 'matcha-stand'});
  await page.getByText('Matcha Stand').waitFor();
  await page.getByRole('tablist').getByText('ENGAGE').waitFor();
  expect(await readTabs(page)).toEqual(['DAILY', 'SCHEDULE', 'TIMESHEET', 'ENGAGE', 'MORE']);

  // back as a manager: the bell counts the requests too, though no other tab has been open
  await world.tell('PATCH', '/demo/users/u2', {orgId: 'kopi-corner'});
  await page.getByLabel('Notifications').getByText('6', {exact: true}).waitFor();
});

test('an employee who is let go can join a team at once, and finds everything again when taken back', async () => {
  const page = await world.open();
  await world.signIn(page, 4);
  await page.getByText('Kopi Corner').waitFor();
  await world.tell('PATCH', '/demo/users/u4', {orgId: ''});
  await page.getByText('Join an existing team').waitFor();
  await world.tell('PATCH', '/demo/users/u4', {orgId: 'kopi-corner'});
  await page.getByText('Kopi Corner').waitFor();
  await page.getByText('Barista').waitFor();
});

test('a failed switch of the organisation says so and leaves everything as it was', async () => {
  const page = await world.open();
  await world.signIn(page, 2);
  await openMore(page);
  const change = {method: 'POST', path: '/change-org/matcha-stand'};
  await world.tell('POST', '/demo/answer', {...change, status: 500, body: {message: 'Try later'}, times: 1});
  const choose = async () => {
    await page.getByRole('button', {name: 'Change', exact: true}).click();
    await page.getByTestId('SwitchOrgModal').filter({hasText: 'Matcha Stand'}).click();
  };
  await choose();
  await page.getByText('Try later').waitFor();
  expect(await page.getByTestId('OrgName').innerText()).toBe('Kopi Corner');
  await choose();
  await page.getByTestId('OrgName').getByText('Matcha Stand').waitFor();
  await page.getByTestId('More-Profile').click();
  await page.getByTestId('FormInput-Contract Type-Part-Time').waitFor();
});

test('a switch of the organisation whose new token is lost arrives by itself', async () => {
  const page = await world.open();
  await world.signIn(page, 2);
  await openMore(page);
  let lost = 0;
  await page.route(/securetoken/, route => (lost++ < 2 ? route.abort('internetdisconnected') : route.continue()));
  await page.getByRole('button', {name: 'Change', exact: true}).click();
  await page.getByTestId('SwitchOrgModal').filter({hasText: 'Matcha Stand'}).click();
  await page.getByTestId('OrgName').getByText('Matcha Stand').waitFor();
  expect(await readTabs(page)).toEqual(['DAILY', 'SCHEDULE', 'TIMESHEET', 'ENGAGE', 'MORE']);
});
