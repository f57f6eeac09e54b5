import type {Page} from 'playwright-core';
import {doubleTap, press, pressBackKey, tap} from './controls';
import {openWorld} from './world';

const world = openWorld();

const confirm = (page: Page) => press(page, 'Confirm');
/** Lets the scene turn the page's clock forward. It starts at the page's own time: going back would stop animations. */
const takeClock = async (page: Page) => page.clock.install({time: await page.evaluate(() => Date.now())});
/** Takes a picture, which then waits for its "Confirm". */
const takePhoto = async (page: Page) => {
  await page.getByLabel('SnapButton').click();
  await page.getByText('Almost there!').waitFor();
};

test('a photo survives a bad connection and a refused upload, and is retaken when that takes too long', async () => {
  const page = await world.open();
  await world.signIn(page, 11);
  const uploads: string[] = [];
  const links: string[] = [];
  page.on('request', request => {
    if (request.url().endsWith('/cico')) links.push(request.postDataJSON().attachmentLink);
  });
  let isFast = false;
  await page.route('**/uploads/**', async route => {
    uploads.push(route.request().url());
    if (uploads.length === 1) await route.abort();
    else if (uploads.length === 2) {
      await route.fulfill({status: 403, headers: {'Access-Control-Allow-Origin': '*'}});
    } else if (isFast) await route.continue();
  });
  await takeClock(page);

  await tap(page, 'Clock In');
  await takePhoto(page);
  await confirm(page);
  // after the broken line the app sends the photo again by itself; a refusal it shows
  await page.getByText('Your photo could not be uploaded. Please try again.').waitFor();
  await press(page, 'OK');
  expect(links).toEqual([]);

  await Promise.all([page.waitForRequest('**/uploads/**'), confirm(page)]);
  await page.clock.fastForward(10_000);
  await tap(page, 'Retake Photo');
  isFast = true;
  await page.getByLabel('SnapButton').click();
  await confirm(page);
  await page.getByText('Checked in to').waitFor();

  // each try has an address of its own, and the photo of the clock-in can be opened
  expect(new Set(uploads).size).toBe(3);
  expect(links).toEqual([uploads.at(-1)?.split('?')[0]]);
  const picture = await fetch(links[0] ?? '');
  expect((await picture.arrayBuffer()).byteLength).toBeGreaterThan(100);
});

test('the photo of a clock-out must be taken within two minutes; after them the employee starts again', async () => {
  const page = await world.open();
  await world.signIn(page, 11);
  await tap(page, 'Clock In');
  await takePhoto(page);
  await confirm(page);
  await tap(page, 'Back to Daily');
  await takeClock(page);
  await tap(page, 'Clock Out');
  await confirm(page);
  await takePhoto(page);
  await page.clock.fastForward(60_000);
  await page.getByText(/^(01:00|00:\d\d)$/).waitFor();
  await page.clock.fastForward(61_000);
  await page.getByRole('heading', {name: 'Photo Submission has Expired'}).waitFor();
  await pressBackKey(page);
  await tap(page, 'Clock Out');
  await confirm(page);
  await page.getByText(/^0(2:00|1:\d\d)$/).waitFor();
  await page.getByLabel('SnapButton').click();
  await confirm(page);
  await page.getByText('Checked out!').waitFor();
});

test('a double tap on the shutter does not send the photo before the employee has seen it', async () => {
  const page = await world.open();
  await world.signIn(page, 11);
  await tap(page, 'Clock In');
  await doubleTap(page.getByLabel('SnapButton'), 'Almost there!');
  await confirm(page);
  await page.getByText('Checked in to').waitFor();
});

test('answers to the questions of a shift stay in the form until the service has them', async () => {
  await world.tell('PATCH', '/demo/users/u2', {orgId: 'matcha-stand'});
  const page = await world.open();
  await world.signIn(page, 2);
  await tap(page, 'Fill in Shift Questions');
  await page.getByLabel('How many cups did you sell?').fill('120');
  await tap(page, 'No');
  await tap(page, 'Upload');
  await tap(page, 'Choose from Library');
  await page.getByLabel('Photo 1').waitFor();
  // the answers arrive, but the service's reply is lost
  await world.tell('POST', '/demo/answer', {method: 'POST', path: '/shift-field-responses', drop: 'after'});
  await tap(page, 'Save');
  await page.getByText('No internet connection').waitFor();
  await page.getByLabel('Is the machine cleaned?').click();
  await tap(page, 'Save');
  await tap(page, 'Fill in Shift Questions');
  await page.getByLabel('Photo 1').waitFor();
  expect(await page.getByLabel('How many cups did you sell?').inputValue()).toBe('120');
  expect(await page.getByRole('radio', {name: 'No'}).getAttribute('aria-checked')).toBe('true');
  expect(await page.getByRole('checkbox').getAttribute('aria-checked')).toBe('true');
});
