import type {Page} from 'playwright-core';
import {press} from './controls';
import {openWorld} from './world';

const world = openWorld();
const act = async (page: Page, name: string) => {
  await page.getByLabel('More Actions').click();
  await page.getByText(name).click();
};

test('a manager copies the week that is being planned, hands it on, publishes it and takes that back', async () => {
  const page = await world.open();
  await world.signIn(page, 2);
  await page.getByRole('tab', {name: 'SCHEDULE'}).click();
  await page.getByText('DANIEL WONG').waitFor();

  await page.getByLabel('Select Week').click();
  await page.getByLabel('Wednesday, 09 Dec 26').click();
  await page.getByText('Publish', {exact: true}).waitFor();

  await act(page, 'Copy shifts to another week');
  await page.getByText('Copy All Staff').click();
  await page.getByText('Copy', {exact: true}).click();
  await page.getByLabel(/^Monday, 14 Dec/).waitFor();

  await act(page, 'Export schedule');
  await page.getByText('This section').click();
  await page.getByLabel('Share').click();
  await page.getByRole('radio', {name: 'CSV'}).click();
  // the preview is a file too
  const file = page.waitForEvent('download', download => download.suggestedFilename().endsWith('.csv'));
  await press(page, 'EXPORT');
  expect((await file).suggestedFilename()).toMatch(/^Kopi Corner_14-12-2026_/);
  await page.getByLabel('Back').last().click();

  await page.getByText('Publish', {exact: true}).click();
  await press(page, 'Publish');
  await page.getByText('Publish', {exact: true}).waitFor({state: 'detached'});
  await act(page, 'Unpublish Week');
  await press(page, 'Unpublish');
  await page.getByText('Publish', {exact: true}).waitFor();
});

test('a manager who plans shift by shift makes a new week, and deletes it', async () => {
  const page = await world.open();
  await world.signIn(page, 2);
  await page.getByRole('tab', {name: 'SCHEDULE'}).click();
  await page.getByLabel('Filter Schedule').click();
  await page.getByText('Shift', {exact: true}).click();
  await page.getByText('Save').click();

  await page.getByText('Assigning').waitFor();
  await page.getByRole('button', {name: 'Add Week'}).last().click();
  await press(page, 'Create New');
  await page.getByTestId('RoundedButton-Add Shift').waitFor();
  await page.getByLabel('More').last().click();
  await page.getByText('Delete Week').click();
  await press(page, 'Delete');
  await page.getByText('Load Earlier').waitFor();
  expect(await page.getByText('Assigning').count()).toBe(1);
});
