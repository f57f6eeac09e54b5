import {openMore, press, setPhone} from './controls';
import {openWorld} from './world';

const world = openWorld();
const openRow = async (phone: Record<string, unknown>, row: string) => {
  const page = await world.open({phone});
  await world.signIn(page, 4);
  await openMore(page, row);
  return page;
};

test('the diagnostic tool shows what is missing for a clock-in, and how to get it', async () => {
  const page = await openRow({permissions: {location: 'denied'}}, 'Diagnostic Tool');
  await page.getByText('How to turn on Location Permission').click();
  await page.getByText('Tap on "Permission".', {exact: false}).waitFor();
  await page.getByText('Go to Settings').click();
  await setPhone(page, {permissions: {location: 'granted'}});
  await press(page, 'Open Settings');
  await page.getByText('Go to Settings').click();
  await page.getByText('How to turn on Location Permission').waitFor({state: 'detached'});
  await page.getByText('KopiCorner-Orchard').waitFor();

  await press(page, 'Watch Position');
  await page.getByText('1.3048').waitFor();
  await setPhone(page, {position: {latitude: 1.31}, wifi: null});
  await page.getByText('1.31', {exact: true}).waitFor();
  await page.getByText('Cellular Carrier').waitFor();

  await press(page, 'Check Camera');
  await page.getByLabel('SnapButton').click();
  await page.getByText('Your camera is working properly!').waitFor();
  await press(page, 'OK');
  await page.getByLabel('Back').last().click();
  // leaving the screen has ended the watching
  await page.getByTestId('RoundedButton-Watch Position').waitFor();
  expect(await page.getByText('Latitude').count()).toBe(0);
});

test('shifts go to an external calendar until the user takes them back, and nobody else learns its address', async () => {
  const page = await openRow({}, 'Sync Shifts to Calendar');
  const toggle = page.getByRole('switch');
  await toggle.click();
  await press(page, 'Ok');
  const address = page.getByText('basic.ics', {exact: false});
  const calendarId = /ical\/(.+)\/public/.exec((await address.textContent()) ?? '')?.[1] ?? '';
  expect(calendarId).not.toBe('');
  await address.click();
  await page.getByLabel('Copy').click();
  await page.getByText('Calendar url copied!').waitFor();

  const refusal = {statusCode: 500, message: 'Try later', data: {calendarId}};
  await world.tell('POST', '/demo/answer', {method: 'POST', path: '/calendar/delete', status: 500, body: refusal});
  const desync = async () => {
    await toggle.click();
    await press(page, 'Confirm');
  };
  await desync();
  await press(page, 'Dismiss');
  await address.waitFor();
  expect(JSON.stringify(await world.reported())).not.toContain(calendarId);
  await desync();
  await press(page, 'Ok');
  await address.waitFor({state: 'detached'});
});

test('a friend is invited with a code that the service makes on the first visit', async () => {
  const page = await openRow({}, 'Refer a Friend');
  await page.getByText('They get S$50').waitFor();
  await page.getByLabel('Your Referral Code KOPIU4').click();
  await page.getByText('Referral code copied!').waitFor();
  await page.getByText('How does this work?').click();
  await page.getByText('a voucher worth S$100', {exact: false}).waitFor();
  await page.getByLabel('Back').last().click();
  await page.getByText('Share Invite Link').click();
  // the events travel side by side
  const told = async () =>
    (await world.sent()).events.flatMap(({event = ''}) => (/Referral/.test(event) ? [event] : [])).sort();
  while ((await told()).length < 4) await page.waitForTimeout(50);
  const opened = 'Referral Page Opened';
  expect(await told()).toEqual(['Referral Code Copied', opened, opened, 'Share Referral Link']);
});
