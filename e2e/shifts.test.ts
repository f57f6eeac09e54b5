import {press, tap} from './controls';
import {openWorld} from './world';

const world = openWorld();

test('a manager makes shifts for a person and for a week, fills a seat, changes it and deletes the shift', async () => {
  const page = await world.open();
  await world.signIn(page, 1);
  await tap(page, 'SCHEDULE');

  // a shift on a free day of the owner adds to the hours of her week
  const grid = page.getByText('GRACE LIM', {exact: true});
  await grid.waitFor();
  await page
    .getByLabel(/^Assign, Sunday/)
    .nth(3)
    .click();
  await tap(page, 'Create new shift');
  // the service has both, but the app hears of neither
  for (const path of ['/v2/shifts', '/shifts/direct-assign']) {
    await world.tell('POST', '/demo/answer', {method: 'POST', path, drop: 'after'});
  }
  await tap(page, 'Create');
  await grid.waitFor();
  await page.getByText('1h', {exact: true}).waitFor();

  // a shift on two days of the week that is being planned
  await page.getByTestId('IconButton-sliders').click();
  await tap(page, 'Shift');
  await tap(page, 'Save');
  await tap(page, 'Assigning');
  await tap(page, 'Add Shift');
  await tap(page, 'Create');
  await page.getByText('There must be at least one day selected').waitFor();
  await tap(page, 'Got it');
  await page.getByLabel('Monday', {exact: true}).click();
  await page.getByLabel('Tuesday', {exact: true}).click();
  await tap(page, 'Create');
  const made = page.getByTestId('ShiftItem').filter({hasText: '1 hour'});
  await made.nth(1).waitFor();

  await made
    .first()
    .getByLabel(/^Shift/)
    .click({position: {x: 20, y: 20}});
  await page.getByTestId('ShiftSlotRow').click();
  await page.getByTestId('UserCarousel').getByText('Grace').click();
  await page.getByText('Grace Lim').waitFor();
  await page.getByLabel(/^Edit Slot Time/).click();
  await page.getByLabel('NOTES').fill('Bring the key');
  // the neighbouring tab has a "Save" too
  await page.getByText('Save', {exact: true}).first().click();
  await page.getByText('Changes saved.').waitFor();

  await tap(page, 'Edit');
  await page.getByLabel('Delete').click();
  await press(page, 'OK');
  await made.nth(1).waitFor({state: 'detached'});
  expect(await made.count()).toBe(1);
});
