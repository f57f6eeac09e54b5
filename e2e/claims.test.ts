import {readFile} from 'node:fs/promises';
import type {Page} from 'playwright-core';
import {failCalls, openMore, press} from './controls';
import {NOW, openWorld} from './world';

const world = openWorld();

const openRow = async (page: Page, row: string) => {
  await world.signIn(page, 4);
  await openMore(page, row);
};

/** The text of all reports and analytics events that left the app. */
const readReports = async () => {
  const {events, crashReports} = await world.reported();
  return JSON.stringify([events, crashReports]);
};

test('a payslip is saved, and no report names it', async () => {
  const page = await world.open();
  await openRow(page, 'My Payslip');
  const year = new Date(NOW).getFullYear() - 1;
  await page.getByLabel('Previous').last().click();
  await page.getByText(String(year), {exact: true}).waitFor();
  await page.getByText('December').waitFor();
  const [file] = await Promise.all([page.waitForEvent('download'), press(page, 'Download')]);
  expect(file.suggestedFilename()).toBe(`Payslip December ${year}.pdf`);
  expect(await readFile(await file.path(), 'latin1')).toMatch(/^%PDF/);

  // a failure is reported with the requests that led to it
  const mend = await failCalls(page, /\/payruns\/own/);
  await page.getByLabel('Previous').last().click();
  await page.getByText('Your payslips could not be loaded.').waitFor();
  expect(/Payslip(%20| )December|token=/.exec(await readReports())).toBeNull();
  await mend();
  await page.getByText(`Looks like there are no new payslips for ${year - 1}`).waitFor();
});

test('a claim that is refused can be sent again as it stands, and is withdrawn', async () => {
  const page = await world.open();
  await openRow(page, 'My Claims');
  await page.getByText('Add Claim').click();
  await world.tell('POST', '/demo/answer', {method: 'POST', path: '/v0/b/rostiva/o', status: 403});
  await press(page, 'Choose from Library');
  await page.getByText('Your photo could not be uploaded. Please try again.').waitFor();
  await page.getByText('Upload', {exact: true}).click();
  await press(page, 'Choose from Library');
  await page.getByLabel('Photo 1').waitFor();
  await page.getByLabel('Merchant Name').fill('City Cab');
  await page.getByLabel('Amount').pressSequentially('1234');
  const choose = async (field: string, option: string) => {
    await page.getByLabel(field).click();
    await page.getByText(option, {exact: true}).last().click();
  };
  await choose('Claim Type', 'Transport');
  await choose('Location/Outlet of Claim', 'Orchard');
  await choose('Tax Rate (Singapore)', 'No Tax (0%)');
  await choose('Tax Rate (Singapore)', 'Clear Selection');
  await page.getByText('Select tax rate').waitFor();

  const submit = async () => {
    await page.getByRole('button', {name: 'Submit', exact: true}).last().click();
    await press(page, 'Submit');
  };
  const refusal = {status: 500, body: {statusCode: 500, message: 'Try later'}};
  await world.tell('POST', '/demo/answer', {method: 'POST', path: '/claims', ...refusal});
  await submit();
  await page.getByText(/Failed to submit due to the following error: .*Try later/).waitFor();
  expect(/token=/.exec(await readReports())).toBeNull();
  expect(await page.getByLabel('Amount').inputValue()).toBe('$12.34');
  // the claim arrives, but its answer is lost
  await world.tell('POST', '/demo/answer', {method: 'POST', path: '/claims', drop: 'after'});
  await submit();
  await page.getByText('You have successfully submitted a claim!').waitFor();

  await page.getByText(/\$12\.34/).click(); // the only one
  await page.getByText('1 pending approval').waitFor();
  await page.getByLabel('Withdraw').click();
  await press(page, 'Withdraw');
  await page.getByText('You have withdrawn your claim submission.').waitFor();
  expect(await page.getByText(/\$12\.34/).count()).toBe(0);
});
