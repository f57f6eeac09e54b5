import {openWorld} from './world';

const world = openWorld();

test('a manager makes shifts for a person and for a week, fills a seat, changes it and deletes the shift', async () => {
  const page = await world.open();
  await world.signIn(page, 1);
  const press = (text: string) => page.getByText(text, {exact: true}).last().click();
  await press('SCHEDULE');

  // on a free day of the owner, whose hours of the week grow by it
  const grid = page.getByText('GRACE LIM');
  await grid.waitFor();
  await page
    .getByLabel(/^Assign, Sunday/)
    .nth(3)
    .click();
  await press('Create new shift');
  await press('Create');
  await grid.waitFor();
  await page.getByText('1h', {exact: true}).waitFor();

  // on two days of the week that is being planned
  await page.getByTestId('IconButton-sliders').click();
  await press('Shift');
  await press('Save');
  await press('Assigning');
  await press('Add Shift');
  await press('Create');
  await page.getByText('There must be at least one day selected').waitFor();
  await press('Got it');
  await page.getByLabel('Monday').click();
  await page.getByLabel('Tuesday').click();
  await press('Create');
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
  // the tab beside it has one too
  await page.getByText('Save', {exact: true}).first().click();
  await page.getByText('Changes saved.').waitFor();

  await press('Edit');
  await page.getByLabel('Delete').click();
  await page.getByTestId('RoundedButton-OK').click();
  await made.nth(1).waitFor({state: 'detached'});
  expect(await made.count()).toBe(1);
});
