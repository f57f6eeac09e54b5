import {doubleTap, openMore, press, pressBackKey} from './controls';
import {openWorld} from './world';

const world = openWorld();

test('a new phone number counts as soon as its code has been entered', async () => {
  const page = await world.open();
  await world.signIn(page, 4);
  await openMore(page, 'Change Phone Number');
  const next = page.getByRole('button', {name: 'Continue'});
  await next.click();

  // somebody else has this number: it can be corrected in the same field
  const number = page.getByLabel('PhoneNumberInput').last();
  await number.fill('8100');
  expect(await next.isDisabled()).toBe(true);
  await number.fill('81000002');
  await next.click();
  await page.getByText('This phone number is already in use').waitFor();
  await press(page, 'Got it');
  expect(await number.inputValue()).toBe('81000002');
  await number.fill('91234567');
  await next.click();

  // the user leaves the code's screen, and finds the same request again
  const code = page.getByLabel('AuthCodeInput');
  await code.waitFor();
  await pressBackKey(page);
  await pressBackKey(page);
  await next.click();
  await page.getByText('+65 91234567').waitFor();

  await code.fill('000000');
  await page.getByText('The PIN is not correct').waitFor();
  await press(page, 'Got it');
  expect(await code.inputValue()).toBe('');
  // the number changes, but the answer is lost
  const verify = {method: 'POST', path: '/users/verify-change-number/change-u4'};
  await world.tell('POST', '/demo/answer', {...verify, drop: 'after'});
  await code.fill('123456');
  await page.getByText('You switched your number to').waitFor();
  await press(page, 'OK');
  await page.getByTestId('More-Profile').click();
  await page.getByTestId('FormInput-Phone Number-+6591234567').waitFor();
});

test('a double tap on the arrow goes back one screen', async () => {
  const page = await world.open();
  await world.signIn(page, 4);
  await openMore(page, 'Profile');
  await page.getByRole('heading', {name: 'My Profile'}).waitFor();
  await page.getByText('Edit', {exact: true}).click();
  await doubleTap(page.getByLabel('Back', {exact: true}), 'My Profile');
  await page.getByText('Edit', {exact: true}).click();
});

test('a user who cancels the change keeps the old number', async () => {
  const page = await world.open();
  await world.signIn(page, 4);
  await openMore(page, 'Change Phone Number');
  const next = page.getByRole('button', {name: 'Continue'});
  await next.click();
  await page.getByLabel('PhoneNumberInput').last().fill('91234567');
  await next.click();
  await page.getByLabel('AuthCodeInput').waitFor();

  const answer = {method: 'POST', status: 500, body: {message: 'Try later'}, times: 1};
  await world.tell('POST', '/demo/answer', {...answer, path: '/users/cancel-change-number/change-u4'});
  const cancel = async () => {
    await page.getByLabel('Back').last().click();
    await press(page, 'Go back');
  };
  await cancel();
  await page.getByText('Unable to cancel change number request').waitFor();
  await press(page, 'Got it');
  await page.getByLabel('AuthCodeInput').waitFor();
  // the change is cancelled, but the answer is lost: the next try must not be a dead end
  await world.tell('POST', '/demo/answer', {
    method: 'POST',
    path: '/users/cancel-change-number/change-u4',
    drop: 'after',
  });
  await cancel();
  await press(page, 'Got it');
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
