import {openWorld} from './world';

const world = openWorld();

test('the bell counts new notifications until the user has seen their list and left it', async () => {
  const page = await world.open();
  await world.signIn(page, 4);
  const bell = page.getByRole('button', {name: 'Notifications'});
  const titles = page.getByText(/^(Busy day|New schedule|Welcome to Kopi Corner)$/);
  await bell.getByText('2').waitFor();
  await bell.click();
  await page.getByText('an hour ago').waitFor();
  expect(await titles.allInnerTexts()).toEqual(['Busy day', 'New schedule', 'Welcome to Kopi Corner']);

  await page.getByLabel('Back').click();
  await bell.getByText('2').waitFor({state: 'detached'});
  await page.reload();
  await bell.click();
  await titles.first().waitFor();
  await page.getByRole('tab').first().waitFor();
  expect(await page.getByRole('tab').allInnerTexts()).toEqual(['Notifications']);
});
