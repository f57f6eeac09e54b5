import {openWorld} from './world';

const world = openWorld();

test('a manager fills a shift of the coming week, also with somebody who is busy', async () => {
  const page = await world.open();
  await world.signIn(page, 2);
  await page.getByText('SCHEDULE', {exact: true}).click();
  await page.getByTestId('IconButton-sliders').click();
  await page.getByText('Shift', {exact: true}).last().click();
  await page.getByText('Save').last().click();
  await page.getByText('Assigning', {exact: true}).click();

  const shift = (hours: string) =>
    page
      .getByTestId('ShiftItem')
      .filter({has: page.getByLabel(`Shift ${hours}`)})
      .first();
  const person = (name: string) => page.getByTestId('AvatarCarousel').filter({hasText: name});
  const seat = (hours: string, name: string) => shift(hours).getByTestId('AvatarShift').filter({hasText: name});

  // somebody who can do the job takes the open seat
  await seat('07:00 - 15:00', 'Cook').click();
  await person('Priya').click();
  await seat('07:00 - 15:00', 'Priya').waitFor();
  await page.getByText('Done').click();

  // for somebody who can’t, and has another shift at that time, the app asks twice
  await seat('11:00 - 15:00', 'Cashier').click();
  await person('Farid').click();
  await page.getByText('Just for this shift').click();
  await page.getByText('has clashing shifts:').waitFor();
  await page.getByText('Assign Shift Anyway').click();
  await seat('11:00 - 15:00', 'Farid').getByText('CLASH').waitFor();

  // the service has both
  await page.reload();
  await page.getByText('SCHEDULE', {exact: true}).click();
  await page.getByText('Assigning', {exact: true}).click();
  await seat('07:00 - 15:00', 'Priya').waitFor();
  await seat('11:00 - 15:00', 'Farid').waitFor();
});
