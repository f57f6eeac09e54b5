import type {Page} from 'playwright-core';
import {openWorld} from './world';

const world = openWorld();
const button = (page: Page, name: string) => page.getByRole('button', {name, exact: true});
const box = (page: Page, name: string) => page.getByRole('checkbox', {name, exact: true});

test('a part-timer reads their shifts, answers what they are asked, and takes a shift for good', async () => {
  const page = await world.open();
  await world.signIn(page, 5);
  await page.getByText('SCHEDULE', {exact: true}).click();
  await box(page, '12:00 - 18:00').click();
  await button(page, 'Acknowledge Shifts').click();
  await page.getByLabel('12:00 - 18:00, Confirmed').waitFor();

  await page.getByRole('tab', {name: 'Available Shifts'}).click();
  await box(page, '11:00 - 15:00').click();
  await button(page, 'Send').click();
  await page.getByRole('tab', {name: 'Grab'}).click();
  await box(page, '09:00 - 17:00').click();
  await button(page, 'Grab').click();
  await button(page, 'OK').click();
  await page.getByLabel('09:00 - 17:00, Confirmed').waitFor();

  await page.reload();
  await page.getByText('SCHEDULE', {exact: true}).click();
  await page.getByRole('tab', {name: 'Available Shifts'}).click();
  await page.getByRole('checkbox', {name: '11:00 - 15:00', checked: true}).waitFor();
  expect(await page.getByRole('checkbox', {checked: true}).count()).toBe(1);
});

test('a part-timer says when they can work, changes it and takes it back', async () => {
  const page = await world.open();
  await world.signIn(page, 5);
  // the weeks must be there first: a list that arrives later closes an open week
  const listed = page.waitForResponse(/\/day-availabilities\?/);
  await page.getByText('SCHEDULE', {exact: true}).click();
  await listed;
  await page.getByRole('tab', {name: 'My Availabilities'}).click();
  await button(page, 'Add Availability').click();
  await box(page, 'Friday').click();
  await box(page, 'Saturday').click();
  await button(page, 'Submit').click();

  await button(page, 'THIS WEEK').click();
  const friday = page.getByRole('button', {name: /^08:00 - 20:00/}).first();
  await friday.click();
  await box(page, "I'm available all day").click();
  await button(page, 'Save').click();
  await page.getByRole('button', {name: /^All Day/}).click();
  await button(page, 'Delete').click();
  await page.getByRole('button', {name: /^All Day/}).waitFor({state: 'detached'});
  await friday.waitFor();
});
