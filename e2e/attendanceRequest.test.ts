import type {Page} from 'playwright-core';
import {openWorld} from './world';

const world = openWorld();

const tap = (page: Page, text: string) => page.getByText(text, {exact: true}).last().click();

test('who was clocked in wrongly asks for other times, once, whatever becomes of the answer', async () => {
  const page = await world.open();
  await world.signIn(page, 9);
  const asked: string[] = [];
  page.on('request', request => {
    if (request.url().includes('/edit-attendance-requests')) asked.push(request.method());
  });
  await tap(page, 'Send Edit Attendance Request');
  await page.getByLabel('IN -').click();
  await page.getByRole('combobox').last().selectOption('07');
  await tap(page, 'OK');
  await page.getByLabel('Remarks').fill('The queue was long');
  // it arrives, but nobody says so
  await world.tell('POST', '/demo/answer', {method: 'POST', path: '/edit-attendance-requests', drop: 'after'});
  await tap(page, 'Submit Request');
  await page.getByText('No internet connection').waitFor();
  await tap(page, 'Submit Request');
  await page.getByLabel('Remarks').waitFor({state: 'detached'});
  await page.getByText(/:07$/).waitFor();
  expect(asked).toEqual(['POST', 'GET', 'PATCH']);
});
