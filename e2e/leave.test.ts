import type {Page} from 'playwright-core';
import {openMore, press} from './controls';
import {openWorld} from './world';

const world = openWorld();
/** The day that was applied for. */
const asked = (page: Page) => page.getByRole('button', {name: /^AL Wed, 02 Dec 26/});

test('leave whose answer was lost is applied for once, can be changed, and is withdrawn', async () => {
  const page = await world.open();
  await world.signIn(page, 4);
  await openMore(page, 'My Leaves');
  await page.getByText('Pending').waitFor();
  await page.getByText('Add Leave').click();
  await page.getByLabel('Select Leave Type').click();
  await page.getByText('Annual Leave (13 days left)').last().click();
  await page.getByLabel('Reason').fill('Dentist');

  const submit = async () => {
    await page.getByRole('button', {name: 'Submit', exact: true}).last().click();
    await press(page, 'Add');
  };
  await world.tell('POST', '/demo/answer', {method: 'POST', path: '/day-off-applications', drop: 'after'});
  await submit();
  await page.getByText('Upcoming').waitFor();
  await asked(page).click();

  await page.getByLabel('Reason').fill('Dentist at noon');
  await page.getByRole('button', {name: 'Resubmit', exact: true}).last().click();
  await press(page, 'Resubmit');
  await asked(page).click();
  expect(await page.getByLabel('Reason').inputValue()).toBe('Dentist at noon');
  await page.getByLabel('Withdraw').click();
  await press(page, 'Withdraw');
  await page.getByText('Upcoming').waitFor();
  await asked(page).waitFor({state: 'detached'});
});

test('a manager decides on leave in the alerts, and gives, changes and takes back a day', async () => {
  const page = await world.open();
  await world.signIn(page, 2);
  await page.getByRole('button', {name: 'Notifications'}).click();
  const accept = async () => {
    await page.getByRole('button', {name: 'Accept', exact: true}).last().click();
    await press(page, 'Accept');
  };

  // on a day with a shift the manager chooses between the two
  await page.getByLabel('View, Wei Jie').click();
  await accept();
  await page.getByText('Replace Shift With Leave').click();
  await page.getByLabel('View, Wei Jie').waitFor({state: 'detached'});

  await page.getByLabel('View, Priya').click();
  await page.getByLabel('Leave a reason for accepting or rejecting').fill('The stock take is on Sunday');
  await page.getByRole('button', {name: 'Decline', exact: true}).last().click();
  await press(page, 'Decline');
  await page.getByText('All clear!', {exact: false}).waitFor();
  await page.getByLabel('Back').click();

  await page.getByText('SCHEDULE', {exact: true}).click();
  await page
    .getByLabel(/^Assign, /)
    .last()
    .click();
  await page.getByRole('tab', {name: 'Off & Leaves'}).click();
  await page.getByLabel('Select Leave Type').click();
  await page.getByText('Medical Leave').last().click();
  const save = page.getByRole('button', {name: 'Save', exact: true}).last();
  await save.click();
  const given = page.getByRole('button', {name: /^MC/}).last();
  await given.click();
  await page.getByLabel('Reason').fill('Moving house');
  await save.click();
  await given.click();
  expect(await page.getByLabel('Reason').inputValue()).toBe('Moving house');
  await page.getByLabel('Delete').click();
  await given.waitFor({state: 'detached'});
});
