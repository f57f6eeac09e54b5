import {openWorld} from './world';

const world = openWorld();

test('a render failure leaves the overlay and exactly one crash report', async () => {
  const page = await world.open({path: '/throw'});
  await page.getByText('Something went wrong. Please reach out to us for help if the issue persists.').waitFor();
  await page.getByText('Thrown while rendering', {exact: true}).waitFor();
  await page.waitForTimeout(1000);
  const {crashReports} = await world.sent();
  expect(crashReports).toHaveLength(1);
  expect(JSON.stringify(crashReports[0])).toMatch(/"errorClass":"ErrorBoundary".*"screen":"App Root"/);
});
