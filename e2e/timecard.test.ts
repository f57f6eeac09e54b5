import moment from 'moment-timezone';
import {press, tap} from './controls';
import {NOW, openWorld} from './world';

const world = openWorld();
const today = moment.tz(NOW, 'Asia/Singapore').startOf('day');
const openTimesheet = async (isLastWeek: boolean, phone?: Parameters<typeof world.open>[0]) => {
  const page = await world.open(phone);
  await world.signIn(page, 1);
  await page.getByTestId('IconButton-reward').click();
  if (isLastWeek) await page.getByLabel('Previous').click();
  await world.settled(page);
  return page;
};

test('a forgotten clock-out is added, and kept on the screen until the service has it', async () => {
  const monday = today.clone().subtract(1, 'week').startOf('isoWeek');
  const page = await openTimesheet(true);
  const row = page.getByText(monday.format('ddd, DD MMM'), {exact: true}).first();
  await row.click();
  await page.getByText('Missing clock out').waitFor();
  await page.getByLabel('End -').click();
  await page.getByLabel('Hour', {exact: true}).selectOption('15');
  await press(page, 'OK');
  await page.getByLabel('NOTES').fill('Forgot to clock out');

  const path = `/shift-records/record-slot-u21-worked-${monday.format('MM-DD')}/timecard-update`;
  await world.tell('POST', '/demo/answer', {method: 'POST', path, status: 500, body: {message: 'Try later'}});
  const save = page.getByRole('button', {name: 'Save', exact: true});
  await save.click();
  await page.getByText('Try later').waitFor();
  await press(page, 'Got it');
  expect(await page.getByLabel('NOTES').inputValue()).toBe('Forgot to clock out');
  // the service takes it, and its answer is lost
  await world.tell('POST', '/demo/answer', {method: 'POST', path, drop: 'after'});
  await save.click();
  await save.waitFor({state: 'detached'});
  await row.click();
  await page.getByText('Grace Lim overrode clock out to 15:00.').waitFor();
});

test('a clock-in without a shift joins the schedule once its week is published', async () => {
  const evening = today.clone().subtract(1, 'day');
  const start = evening.clone().startOf('isoWeek').format('YYYY-MM-DD');
  const page = await openTimesheet(!evening.isSame(today, 'isoWeek'));
  const draft = {id: `week-orchard-${start}`, sectionId: 'orchard', start, status: 'assigning', Shifts: []};
  await world.tell('POST', '/demo/answer', {method: 'GET', path: '/v3/weeks/orchard', status: 200, body: [draft]});
  const request = page.getByText('18:00 - 21:00');
  await page.mouse.move(200, 500);
  while (!(await request.isVisible())) await page.mouse.wheel(0, 200);
  await request.click();

  await page.getByRole('button', {name: 'Accept', exact: true}).click();
  await press(page, 'Publish');
  await page.getByLabel('Create Shift').click();
  for (const [label, hour] of [
    ['FROM -', '18'],
    ['TO -', '21'],
  ] as const) {
    await page.getByLabel(label).click();
    await page.getByLabel('Hour', {exact: true}).selectOption(hour);
    await press(page, 'OK');
  }
  await press(page, 'Add');

  // the call is lost: the role can be chosen again
  await world.tell('POST', '/demo/answer', {method: 'POST', path: '/clock-requests/stand-in/approve', drop: 'before'});
  await press(page, 'Cashier');
  await page.getByText('No internet connection').first().waitFor();
  await press(page, 'Cashier');
  await page.getByRole('heading', {name: 'Clock In Request'}).waitFor({state: 'detached'});
});

test('corrected times land on the day of the shift, on a phone whose own clocks skip an hour on that day', async () => {
  const now = '2026-03-09T04:00:00Z';
  await world.tell('POST', '/demo/reset', {now});
  const page = await openTimesheet(true, {now, timezoneId: 'America/New_York'});
  await page.getByText('Sun, 08 Mar', {exact: true}).nth(1).click();
  const pick = async (side: RegExp, hour: string, minute: string) => {
    await page.getByLabel(side).click();
    await page.getByLabel('Hour', {exact: true}).selectOption(hour);
    await page.getByLabel('Minute', {exact: true}).selectOption(minute);
    await press(page, 'OK');
  };
  await pick(/^End \d/, '2', '30');
  await page.getByLabel('End 02:30').waitFor();

  await pick(/^Start \d/, '18', '0');
  await pick(/^End \d/, '22', '0');
  await page.getByText('4 hours', {exact: true}).waitFor();
  const save = page.waitForRequest(/timecard-update$/);
  await page.getByRole('button', {name: 'Save', exact: true}).click();
  expect((await save).postDataJSON()).toEqual({
    clockInTime: '2026-03-08T10:00:00.000Z',
    clockOutTime: '2026-03-08T14:00:00.000Z',
  });
});

test('a shift of a week that is not on the schedule’s screen is changed only after a question', async () => {
  const page = await openTimesheet(true);
  await page.getByText('Thu, 26 Nov', {exact: true}).nth(1).click();
  await tap(page, 'Edit Scheduled Time');
  await page.getByText('You are editing shift timings of a published shift').waitFor();
});
