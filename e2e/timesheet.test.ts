import {openMore, press} from './controls';
import {openWorld} from './world';

const world = openWorld();

test('last week’s hours are acknowledged, and stay so only once the service has them', async () => {
  const page = await world.open();
  await world.signIn(page, 4);
  await openMore(page, 'My Timesheet');
  await page.getByLabel('Previous').last().click();
  await page.getByText('24h 03m').waitFor();
  await page.getByTestId('BaseButton-Acknowledge').click();
  await page.getByText('4/4 Selected').waitFor();
  await page.getByText('09:25 - 17:07').click();

  const refusal = {status: 500, body: {statusCode: 500, message: 'Try later'}};
  await world.tell('POST', '/demo/answer', {method: 'POST', path: '/shift-records/acknowledge', ...refusal});
  await page.getByTestId('BaseButton-Confirm Acknowledgement').click();
  await page.getByText('Try later').waitFor();
  await page
    .getByTestId(/RoundedButton/)
    .last()
    .click();
  await page.getByText('3/4 Selected').waitFor();
  await page.getByTestId('BaseButton-Confirm Acknowledgement').click();

  // only the one that was left out remains
  await page.getByTestId('BaseButton-Acknowledge').click();
  await page.getByText('1/1 Selected').waitFor();
});

test('a manager finds who stayed longer, lets a part of it count, and shares the hours', async () => {
  const page = await world.open();
  await world.signIn(page, 2);
  await page.getByRole('tablist').getByText('TIMESHEET').click();
  await page.getByText('Daniel Wong').waitFor();
  // while hours are missing, the totals above the list say for how many people they speak
  await page.getByText(/^\d+ \/ \d+$/).waitFor({state: 'hidden'});
  const wish = page.getByText('08:00 - 17:30');
  await page.mouse.move(200, 500);
  while (!(await wish.isVisible())) await page.mouse.wheel(0, 200);
  await wish.scrollIntoViewIfNeeded(); // waits until the list has come to rest
  const place = await wish.boundingBox();
  // other tabs load the staff again, and this one must keep its place
  await page.getByRole('tablist').getByText('DAILY').click();
  await page.getByRole('tablist').getByText('MORE').click();
  await page.getByTestId('More-My Team').click();
  await page.getByText('Add Staff').waitFor();
  await page.getByLabel('Back').last().click();
  await page.getByRole('tablist').getByText('TIMESHEET').click();
  await wish.waitFor();
  expect(await wish.boundingBox()).toEqual(place);
  // a press right after scrolling covers the list while it still measures
  const last = page.getByText('Unpaid Leave');
  await page.mouse.move(200, 500);
  while (!(await last.isVisible())) await page.mouse.wheel(0, 500);
  await last.dispatchEvent('click');
  await page.getByLabel('Back').last().click();
  await last.waitFor();

  await page.getByLabel('Filter').click();
  await page.getByText(/\d+ Staff/).click();
  await page.getByText(/Selected$/).click();
  await page.getByText('Wei Jie Ong').click();
  await press(page, 'OK');
  await page.getByText('1 Staff').waitFor();
  // the request is for this week's Tuesday
  const request = page.getByText('19:30');
  await request.click();
  await page.getByText('Accept').click();
  await page.getByLabel(/^Adjust Time Out/).click();
  await page.locator('select').last().selectOption('15');
  await press(page, 'OK');

  const refusal = {status: 400, body: {statusCode: 400, message: 'This week is closed'}};
  await world.tell('POST', '/demo/answer', {
    method: 'POST',
    path: '/work-more-request/late-delivery/approve',
    ...refusal,
  });
  const accept = page.getByText('Accept', {exact: true}).last();
  await accept.click();
  await page.getByText('This week is closed').waitFor();
  await page.getByText('Got it').click();
  await accept.click();
  await page.getByText('7 hours 15 mins').waitFor();
  await page.getByLabel('Back').last().click();
  await page.getByText('12:00 - 19:15').waitFor();

  const download = page.waitForEvent('download');
  await page.getByLabel('Share').click();
  expect((await download).suggestedFilename()).toMatch(/^ClockRecord_Kopi Corner_.*\.csv$/);
});
