import type {Page} from 'playwright-core';
import {failCalls, openMore, press} from './controls';
import {openWorld} from './world';

const world = openWorld();

/** The reviews or the challenges of Mei Ling, who works at Matcha Stand. */
const openList = async (page: Page, which: 'first' | 'last') => {
  await page.getByRole('tablist').getByText('ENGAGE').click();
  await world.settled(page);
  await page.getByText('See More')[which]().click();
};
const open = async () => {
  await world.tell('PATCH', '/demo/users/u2', {orgId: 'matcha-stand'});
  return world.open();
};
const start = async () => {
  const page = await open();
  await world.signIn(page, 2);
  return page;
};
const submit = async (page: Page) => {
  await page.getByRole('button', {name: 'Submit', exact: true}).last().click();
  await press(page, 'Submit');
};

test('a challenge is new once, and its proof stays in the form until the service has it', async () => {
  const page = await start();
  await openList(page, 'first');
  await page.getByText('Latte art').last().click();
  await page.getByText('Upload', {exact: true}).click();
  await press(page, 'Choose from Library');
  await page.getByLabel('Photo 1').waitFor();
  await page.getByLabel('Remarks').fill('A leaf!');
  const answer = {method: 'POST', path: '/engagement-challenges/latte-art/manual-challenge-proofs'};
  await world.tell('POST', '/demo/answer', {...answer, status: 500, body: {statusCode: 500, message: 'Try later'}});
  await submit(page);
  await page.getByText('Try later').waitFor();
  expect(await page.getByLabel('Remarks').inputValue()).toBe('A leaf!');
  await submit(page);
  await page.getByText('Proof uploaded successfully!').waitFor();

  await page.getByText('See More').first().click();
  await page.getByText('Latte art').last().click();
  await page.getByText('A leaf!').waitFor();
  await page.getByLabel('Photo 1').waitFor();
  expect(await page.getByRole('button', {name: 'Submit', exact: true}).count()).toBe(0);
  await page.getByLabel('Back').last().click();
  const newOnes = page.getByRole('button').filter({hasText: /^NEW/});
  await newOnes.filter({hasText: 'Be there, and clock it'}).last().waitFor();
  expect(await newOnes.filter({hasText: 'Latte art'}).count()).toBe(0);
});

test('a list that could not be loaded is not called empty, and a proof whose answer was lost has arrived', async () => {
  const page = await open();
  const mend = await failCalls(
    page,
    /\/(org-user-details\/own|assigned-review-cycles|engagement-challenges\/available)$/,
  );
  await world.signIn(page, 2);
  await page.getByRole('tablist').getByText('ENGAGE').click();
  await page.getByText('Your challenges could not be loaded.').waitFor();
  await page.getByText('Your appraisals could not be loaded.').waitFor();
  await mend();
  await page.getByText('Latte art').waitFor();
  await page.getByText('You have some reviews to complete.').waitFor();

  await page.getByText('See More').first().click();
  await page.getByText('Thank a colleague').last().click();
  await page.getByLabel('Remarks').fill('Ren, for the umbrella');
  const answer = {method: 'POST', path: '/engagement-challenges/thank-you/manual-challenge-proofs'};
  await world.tell('POST', '/demo/answer', {...answer, drop: 'after'});
  await submit(page);
  await page.getByText(/^Your proof submission is in review/).waitFor();
});

const openReview = async (page: Page) => {
  await openList(page, 'last');
  await page.getByText('Autumn Review').click();
  await page.getByText('Write Review').last().click();
  await page.getByText('Ren Kobayashi').last().waitFor();
};

test('a half-written review leaves the phone with a sign-out, also without a network', async () => {
  const page = await start();
  await openReview(page);
  await page.getByLabel('An example').first().fill('Ren is always late.');
  const kept = () => page.evaluate(() => JSON.stringify(localStorage));
  expect(await kept()).toContain('always late');
  await page.reload();
  await page.getByRole('tablist').waitFor();
  await page.context().setOffline(true);
  await openMore(page, 'Logout');
  await press(page, 'OK');
  await page.getByLabel('Join existing team').waitFor();
  expect(await kept()).not.toContain('always late');
});

test('a half-written review survives a restart, and a review whose answer was lost is sent once', async () => {
  const page = await start();
  await openReview(page);
  await page.getByLabel('An example').first().fill('Ren found the lost umbrella.');
  await page.reload();
  await openReview(page);
  expect(await page.getByLabel('An example').first().inputValue()).toBe('Ren found the lost umbrella.');

  await page.getByRole('button', {name: 'Submit', exact: true}).last().click();
  await page.getByText('This field is required.').first().waitFor();
  for (const question of await page.getByRole('radiogroup').all()) await question.getByLabel('4').click();
  const answer = {method: 'POST', path: '/review-cycle-reviewees/autumn-of-ren/submit-review'};
  await world.tell('POST', '/demo/answer', {...answer, drop: 'after'});
  await submit(page);
  await page.getByText('Downward Review Submitted').waitFor();
  await page.getByText('View Review').click();
  await page.getByText('Final Score: 80% (20/25)').waitFor();
  expect(await page.getByLabel('An example').first().inputValue()).toBe('Ren found the lost umbrella.');
});

test('whoever is moved to an organisation without the module leaves its screens', async () => {
  const page = await start();
  await page.getByRole('tablist').getByText('ENGAGE').click();
  const home = page.getByText('My Challenges');
  await home.waitFor();
  await world.tell('PATCH', '/demo/users/u2', {orgId: 'kopi-corner'});
  await page.getByRole('tablist').getByText('STORE').waitFor();
  await home.waitFor({state: 'detached'});
});
