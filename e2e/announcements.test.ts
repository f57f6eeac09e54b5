import {openWorld} from './world';

const world = openWorld();

test('a manager announces something, and sees which of the part-timers has acknowledged it', async () => {
  const [manager, staff] = [await world.open(), await world.open()];
  await world.signIn(manager, 2);
  await manager.getByText('MORE', {exact: true}).click();
  await manager.getByText('Announcements', {exact: true}).click();
  await manager.getByText('Create New Post').click();
  await manager.getByText('Select Group').click();
  await manager.getByRole('button', {name: 'Part Time'}).click();
  await manager.getByRole('checkbox', {name: 'Select All'}).click();
  await manager.getByRole('button', {name: 'Save', exact: true}).click();
  await manager.getByText('Part Timers in Orchard, Tampines').waitFor();
  await manager.getByLabel('What would you like to announce?').fill('Count the till twice');
  await manager.getByRole('checkbox', {name: 'Acknowledgement is compulsory'}).click();

  // the line breaks, and the form keeps everything
  await world.tell('POST', '/demo/answer', {method: 'POST', path: '/announcement', drop: 'before'});
  const create = manager.getByRole('button', {name: 'Create', exact: true});
  await create.click();
  await manager.getByText('No internet connection').first().waitFor();
  await create.click();
  await manager.getByText('1 / 3 acknowledged').waitFor();

  await world.signIn(staff, 5);
  await world.settled(staff);
  await staff.getByText('Clock In', {exact: true}).click();
  await staff.getByText('Count the till twice').waitFor();
  await staff.getByRole('checkbox', {name: 'I acknowledge'}).click();
  await staff.getByText('We close at 20:00', {exact: false}).waitFor();

  await manager.getByText('1 / 3 acknowledged').click();
  await manager.getByText('2 / 3 acknowledged').last().waitFor();
  await manager.getByText('Wei Jie Ong').waitFor();
  expect(await manager.getByText('Nurul Huda').count()).toBe(0);
  await manager.getByText('Unacknowledged').click();
  await manager.getByText('Nurul Huda').waitFor();
});
