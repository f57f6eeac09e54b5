import type {Page} from 'playwright-core';
import {press} from './controls';
import {openWorld} from './world';

const world = openWorld();

/** Signs in the owner of a new business after choosing how its attendance is taken. */
const begin = async (attendanceMethod: string) => {
  const send = (method: string, path: string, body: string | URLSearchParams, headers = {}) =>
    fetch(world.service + path, {method, body, headers});
  const refresh = new URLSearchParams({refresh_token: 'u12'});
  const reply = await send('POST', '/securetoken.googleapis.com/v1/token', refresh);
  const {access_token: token} = (await reply.json()) as {access_token: string};
  await send('PATCH', '/sections/lavender', JSON.stringify({attendanceMethod}), {
    'Content-Type': 'application/json',
    Authorization: `Bearer ${token}`,
  });
  const page = await world.open();
  await world.signIn(page, 12);
  return page;
};

/** Waits for the title of each step, then presses the controls that lead to the next. */
const follow = async (page: Page, steps: readonly (readonly [title: string, ...controls: string[]])[]) => {
  for (const [title, ...controls] of steps) {
    await page.getByText(title, {exact: true}).waitFor();
    for (const control of controls) await page.getByText(control, {exact: true}).last().click();
  }
};

test('the basic tour leads from the clock to the timesheet, on demo records', async () => {
  const page = await begin('AUTO_APPROVE');
  const sent: string[] = [];
  page.on('request', request => sent.push(new URL(request.url()).pathname));
  await follow(page, [
    ["Welcome to Rostiva's basic tutorial!", "Let's go!"],
    ['Goodbye, time fraud!', 'Clock In'],
    ['Tracking time for all businesses', 'Confirm my location'],
    ['Clocked In!', 'Back to Daily'],
    ['Building accurate timesheets', 'Got it!', "Let's go"],
    ['Check attendance in real time', 'STORE'],
    ['Stay connected with your business', 'Got it!', "Let's go"],
    ['Manage timesheets on the go', 'TIMESHEET'],
    ['Saving time with transparent timesheets', 'Got it!', 'Close'],
  ]);
  await page.getByText('No clock records found.').waitFor();
  expect(sent).not.toContain('/cico');

  // it is not offered again
  await page.reload();
  await page.getByText("It's a brand new day!").waitFor();
  expect(await page.getByText("Let's go!").count()).toBe(0);
});

test('an owner tries out the schedule, publishes a first week, and leaves the tour of the clock half-way', async () => {
  const page = await begin('SCHEDULE');
  const assign = async (day: string) => {
    await page.getByLabel(`Assign, ${day}`).first().click();
    await page.getByText('Create', {exact: true}).click();
  };
  await follow(page, [
    ['Welcome to Rostiva!', "Let's go!"],
    ['Schedule with familiarity', 'Got it!'],
    ['Assign a shift'],
  ]);
  await assign('Tuesday');
  await follow(page, [
    ['Schedule with better visibility', 'Got it!'],
    ['Communicate final schedule in one tap', 'Got it!'],
  ]);
  await page.getByText('Publish', {exact: true}).waitFor({state: 'hidden'});

  await assign('Sunday');
  await page.getByText('Publish', {exact: true}).click();
  await press(page, 'Publish');
  await follow(page, [
    ['Track time with Rostiva', "Let's go!"],
    ['Goodbye, time fraud!', 'Clock In'],
    ['Confirm my location', 'Confirm my location'],
    ['Back to Daily'],
    ['Skip demo', 'Skip demo'],
  ]);
  await page.getByText('You have no shifts scheduled for today').waitFor();
});
