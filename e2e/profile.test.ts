import type {Page} from 'playwright-core';
import {openWorld} from './world';

const world = openWorld();

const openMore = (page: Page) => page.getByTestId('IconButton-more').click();
const pressBackKey = (page: Page) =>
  page.evaluate(() => (window as unknown as {phone: {press(key: string): void}}).phone.press('back'));

test('a new phone number counts once its code has come back', async () => {
  const page = await world.open();
  await world.signIn(page, 4);
  await openMore(page);
  await page.getByTestId('More-Change Phone Number').click();
  const next = page.getByRole('button', {name: 'Continue'});
  await next.click();

  // a number that somebody else has can be corrected where it stands
  const number = page.getByLabel('PhoneNumberInput').last();
  await number.fill('8100');
  expect(await next.isDisabled()).toBe(true);
  await number.fill('81000002');
  await next.click();
  await page.getByText('This phone number is already in use').waitFor();
  await page.getByTestId('RoundedButton-Got it').click();
  expect(await number.inputValue()).toBe('81000002');
  await number.fill('91234567');
  await next.click();

  // the request outlives the screen of its code
  const code = page.getByLabel('AuthCodeInput');
  await code.waitFor();
  await pressBackKey(page);
  await pressBackKey(page);
  await next.click();
  await page.getByText('+65 91234567').waitFor();

  await code.fill('000000');
  await page.getByText('The PIN is not correct').waitFor();
  await page.getByTestId('RoundedButton-Got it').click();
  expect(await code.inputValue()).toBe('');
  // the number changes, though nobody hears of it
  const verify = {method: 'POST', path: '/users/verify-change-number/change-u4'};
  await world.tell('POST', '/demo/answer', {...verify, drop: 'after'});
  await code.fill('123456');
  await page.getByText('You switched your number to').waitFor();
  await page.getByTestId('RoundedButton-OK').click();
  await page.getByTestId('More-Profile').click();
  await page.getByTestId('FormInput-Phone Number-+6591234567').waitFor();
});

test('whoever cancels the change keeps the old number', async () => {
  const page = await world.open();
  await world.signIn(page, 4);
  await openMore(page);
  await page.getByTestId('More-Change Phone Number').click();
  const next = page.getByRole('button', {name: 'Continue'});
  await next.click();
  await page.getByLabel('PhoneNumberInput').last().fill('91234567');
  await next.click();
  await page.getByLabel('AuthCodeInput').waitFor();

  const answer = {method: 'POST', status: 500, body: {message: 'Try later'}, times: 1};
  await world.tell('POST', '/demo/answer', {...answer, path: '/users/cancel-change-number/change-u4'});
  const cancel = async () => {
    await page.waitForTimeout(350); // taps that follow at once count as one
    await page.getByLabel('Back').last().click();
    await page.getByTestId('RoundedButton-Go back').click();
  };
  await cancel();
  await page.getByText('Unable to cancel change number request').waitFor();
  await page.getByTestId('RoundedButton-Got it').click();
  await page.getByLabel('AuthCodeInput').waitFor();
  // it was cancelled, but the answer got lost: the next try must not be a dead end
  await world.tell('POST', '/demo/answer', {
    method: 'POST',
    path: '/users/cancel-change-number/change-u4',
    drop: 'after',
  });
  await cancel();
  await page.getByTestId('RoundedButton-Got it').click();
  await cancel();
  await page.getByText('Change the number that you use to log in to Rostiva').waitFor();
});

test('an owner edits the organisation’s profile, which its members see', async () => {
  const page = await world.open();
  await world.signIn(page, 1);
  await openMore(page);
  await page.getByTestId('OrgName').click();
  await page.getByText('290 Orchard Road, Singapore').waitFor();
  await page.getByTestId('HeaderTextButton-Edit').click();

  const save = page.getByRole('button', {name: 'Save'});
  expect(await save.isDisabled()).toBe(true);
  // the form scrolls, its button stays in reach
  const {y = 0, height = 0} = (await save.boundingBox()) ?? {};
  expect(y + height).toBeLessThanOrEqual(844);
  const name = page.getByLabel('Organisation Name');
  await name.fill('');
  await save.click();
  await page.getByText('Please fill in the Name field').waitFor();
  await name.fill('Kopi House');
  await page.getByRole('button', {name: 'Add display picture'}).click();
  await page.getByText('Choose from Library').click();
  await page.locator('img[src^="data:"]').waitFor({state: 'attached'});

  // a refusal leaves everything where it was typed
  const refusal = {method: 'PUT', path: '/organisations/information/kopi-corner', status: 500, times: 1};
  await world.tell('POST', '/demo/answer', {...refusal, body: {message: 'Try later'}});
  await save.click();
  await page.getByText('Try later').waitFor();
  expect(await name.inputValue()).toBe('Kopi House');
  await save.click();
  await page.getByText('About Us').waitFor();
  await page.getByRole('heading', {name: 'Kopi House'}).waitFor();
  await page.locator('img[src*="OrgProfiles%2Fkopi-corner.jpg"]').first().waitFor({state: 'attached'});

  const other = await world.open();
  await world.signIn(other, 2);
  await openMore(other);
  await other.getByTestId('OrgName').getByText('Kopi House').click();
  await other.getByText('About Us').waitFor();
  expect(await other.getByTestId('HeaderTextButton-Edit').count()).toBe(0);
});
