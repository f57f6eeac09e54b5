import type {Page} from 'playwright-core';
import {press, pressBackKey, setPhone, tap} from './controls';
import {openWorld} from './world';

const world = openWorld();

const see = (page: Page, text: string) => page.getByText(text).last().waitFor();

/** Some 190 metres from the outlet, which accepts 100. */
const OUTSIDE = {latitude: 1.3065};

/** Somebody clocks in at an outlet that asks where they are. */
const clockIn = async (outlet: string, phone: Parameters<typeof setPhone>[1] = {}) => {
  const page = await world.open();
  const sent: {path: string; body: Record<string, unknown>}[] = [];
  page.on('request', request => {
    const path = new URL(request.url()).pathname;
    if (request.method() === 'POST' && path.startsWith('/cico')) sent.push({path, body: request.postDataJSON()});
  });
  await world.signIn(page, 10);
  await setPhone(page, phone);
  const begin = async () => {
    await tap(page, 'Send Unscheduled Shift Request');
    await tap(page, 'Other Sections');
    await tap(page, outlet);
  };
  await begin();
  return {page, sent, begin};
};

test('an employee at the outlet is clocked in at once', async () => {
  const {page, sent} = await clockIn('Esplanade');
  await see(page, 'Checked in to');
  expect(sent).toHaveLength(1);
});

test('an employee outside sees where the outlet is, and is clocked in on getting there', async () => {
  const {page, sent} = await clockIn('Esplanade', {position: OUTSIDE});
  await see(page, 'Try moving closer to Esplanade');
  await page.getByLabel('Map').waitFor();
  await setPhone(page, {position: {latitude: 1.3066}});
  expect(sent).toEqual([]);
  await setPhone(page, {position: {latitude: 1.3048}});
  await see(page, 'Checked in to');
});

test('an iPhone that withholds its exact position proves nothing until it tells that', async () => {
  const ios = {platform: 'ios', permissions: {preciseLocation: 'denied'}} as const;
  const {page, sent} = await clockIn('Esplanade', {...ios, position: {latitude: 1.34, accuracy: 5000}});
  await see(page, 'We need your permission to access your precise location for clock in');
  await press(page, 'Open Settings');
  expect(sent).toEqual([]);
  await setPhone(page, {permissions: {preciseLocation: 'granted'}, position: {latitude: 1.3048, accuracy: 10}});
  await see(page, 'Checked in to');
});

test('an employee outside can go back to the day', async () => {
  const {page} = await clockIn('Esplanade', {position: OUTSIDE});
  await tap(page, 'Back');
  await tap(page, 'Send Unscheduled Shift Request');
});

test('without the permission the screen leads to the settings', async () => {
  const {page, sent} = await clockIn('Esplanade', {permissions: {location: 'denied'}});
  await see(page, 'We need your permission');
  await see(page, 'Open Settings');
  expect(sent).toEqual([]);
});

test('the user may wait for a position or leave, and can give back a permission that was taken away', async () => {
  const {page, begin} = await clockIn('Esplanade', {position: null});
  await see(page, 'If this screen persists');
  await page.getByLabel('Back', {exact: true}).click();
  await begin();
  await setPhone(page, {permissions: {location: 'denied'}});
  await see(page, 'Turn on your location settings in Rostiva');
  await tap(page, 'Open Settings');
  await setPhone(page, {permissions: {location: 'granted'}, position: {latitude: 1.3048}});
  await tap(page, 'Get my Location');
  await see(page, 'Checked in to');
});

test('after a refusal nothing is sent again until the message is closed', async () => {
  const refusal = {status: 400, body: {statusCode: 400, message: 'Ask your manager'}};
  await world.tell('POST', '/demo/answer', {method: 'POST', path: '/cico', ...refusal, times: 1});
  const {page, sent} = await clockIn('Esplanade');
  await see(page, 'Ask your manager');
  await setPhone(page, {position: {latitude: 1.3049}});
  await page.waitForTimeout(500);
  expect(sent).toHaveLength(1);
  await press(page, 'OK');
  await see(page, 'Send Unscheduled Shift Request');
});

test('a simulated position is no proof, and the service hears of it once', async () => {
  const {page, sent} = await clockIn('Esplanade', {position: OUTSIDE});
  await see(page, 'Try moving closer to Esplanade');
  const told = page.waitForRequest(/notify-spoofing/);
  await setPhone(page, {position: {mocked: true}});
  await see(page, 'Fake GPS Location Detected');
  await told;
  expect(await page.getByText('Try moving closer to Esplanade').count()).toBe(0);
  await setPhone(page, {position: {latitude: 1.3049}});
  expect(sent).toEqual([{path: '/cico/notify-spoofing', body: {sectionId: 'esplanade'}}]);
  await pressBackKey(page);
  await see(page, 'Send Unscheduled Shift Request');
});

test('an outlet that only records the position asks the user to confirm it', async () => {
  const {page, sent} = await clockIn('Farrer Park', {position: {latitude: 1.31, accuracy: null}});
  await tap(page, 'Confirm my location');
  await see(page, 'Checked in to');
  expect(sent[0]?.body.geoData).toEqual({latitude: 1.31, longitude: 103.8318, accuracy: -1});
});

test('without a position there is nothing to confirm', async () => {
  const {page, sent} = await clockIn('Farrer Park', {position: null});
  await tap(page, 'Confirm my location');
  await see(page, "We can't access your current location!");
  await press(page, 'OK');
  await see(page, 'Send Unscheduled Shift Request');
  expect(sent).toEqual([]);
});
