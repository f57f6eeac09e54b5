import {openWorld} from './world';

const world = openWorld();

test('last week’s hours are acknowledged, and stay so only once the service has them', async () => {
  const page = await world.open();
  await world.signIn(page, 4);
  await page.getByTestId('IconButton-more').click();
  await page.getByTestId('More-My Timesheet').click();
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

  // what was left out is all that remains
  await page.getByTestId('BaseButton-Acknowledge').click();
  await page.getByText('1/1 Selected').waitFor();
});
