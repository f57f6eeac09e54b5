import type {Page} from 'playwright-core';
import {holdCalls, press} from './controls';
import {openWorld} from './world';

const world = openWorld();

const openHome = async () => {
  await world.tell('PATCH', '/demo/users/u2', {orgId: 'matcha-stand'});
  const page = await world.open();
  await world.signIn(page, 2);
  await page.getByRole('tablist').getByText('ENGAGE').click();
  await page.getByText('View Catalogue').waitFor();
  return page;
};
const confirm = (page: Page) => press(page, 'Confirm');
const goBack = (page: Page) => page.getByLabel('Back').click();

test('a gift card is bought once, its link is opened after a question, and no report names the link', async () => {
  const page = await openHome();
  await page.getByText('View Catalogue').click();
  await page.getByPlaceholder('Search Rewards').fill('paper');
  await page.getByText('Paper & Ink', {exact: true}).click();
  await page.getByText('Paper & Ink 10').click();
  await page.getByText('Redeem!').click();
  await page.getByText('You will be left with 100 coins').waitFor();
  const answer = await holdCalls(page, '**/rfr/redeem');
  await page.getByTestId('RoundedButton-Confirm').dblclick();
  await page.getByText('Processing...').waitFor();
  answer();
  await page.getByText('Back to Rewards').click();
  await page.getByText('100', {exact: true}).last().waitFor();

  await goBack(page);
  await page.getByText('View My Rewards').click();
  await page.getByText('Completed', {exact: true}).click();
  await page.getByText('Paper & Ink 10').click();
  const openLink = async (press: () => Promise<void>) => {
    const [opened] = await Promise.all([page.context().waitForEvent('page'), press()]);
    await opened.getByText('Your gift card').waitFor();
    return opened.url();
  };
  const link = page.getByText(/gift-card\?code=/);
  await link.click();
  await page.getByText('Open Reward Link?').waitFor();
  const address = await openLink(() => confirm(page));
  await page.getByText('Open Reward Link?').waitFor({state: 'detached'});
  await world.settled(page); // the card is marked as opened
  expect(await openLink(() => link.click())).toBe(address);

  await world.tell('POST', '/demo/answer', {method: 'GET', path: '/rfr/virtual-cards/own', status: 500, body: {}});
  await goBack(page);
  // the failure is reported with the taps and requests that led to it
  expect(JSON.stringify(await world.reported())).not.toMatch(/gift-card|code=/);
});

test('a reward whose answer was lost is asked for once, and its coins come back when it is cancelled', async () => {
  const page = await openHome();
  await page.getByText('A mug of your own').click();
  await page.getByText('Redeem!').click();
  const path = '/rewards-redemption-applications/create/mug';
  await world.tell('POST', '/demo/answer', {method: 'POST', path, drop: 'after'});
  await confirm(page);
  await page.getByText('Back to Rewards').click();
  await page.getByText('View My Rewards').click();
  await page.getByText('A mug of your own').last().click();
  await page.getByText('Cancel Request').click();
  await confirm(page);
  await page.getByText(/^Request cancelled/).waitFor();
  await goBack(page);
  await page.getByText('200', {exact: true}).last().waitFor();
});
