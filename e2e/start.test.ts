import type {Page} from 'playwright-core';
import {EMPLOYEE_TABS, holdCalls, MANAGER_TABS, openMore, readTabs} from './controls';
import {enterNumber, openWorld} from './world';

const world = openWorld();

/** Returns a list that grows with each read of the service's records. */
const listReads = (page: Page) => {
  const reads: string[] = [];
  page.on('request', request => {
    const {pathname, port} = new URL(request.url());
    const isRead = request.method() === 'GET' && port === new URL(world.service).port;
    if (isRead && !/ping|trace|analytics/.test(pathname)) reads.push(pathname);
  });
  return reads;
};
const findRepeated = (reads: readonly string[]) => reads.filter((path, index) => reads.indexOf(path) !== index);

test('a render failure leaves the overlay and exactly one crash report', async () => {
  const page = await world.open({path: '/throw'});
  await page.getByText('Something went wrong. Please reach out to us for help if the issue persists.').waitFor();
  await page.getByText('Thrown while rendering', {exact: true}).waitFor();
  await world.reported();
  await page.waitForTimeout(1000); // a second one would follow
  const {crashReports} = await world.sent();
  expect(crashReports).toHaveLength(1);
  expect(JSON.stringify(crashReports[0])).toMatch(/"errorClass":"ErrorBoundary".*"screen":"App Root"/);
});

test('a start without a network goes on by itself when the network is back', async () => {
  const page = await world.open();
  await world.signIn(page, 4);
  let isOffline = true;
  await page.route(`${world.service}/**`, route =>
    isOffline ? route.abort('internetdisconnected') : route.continue(),
  );
  await page.reload();
  await page.getByText('No internet detected, retrying...').waitFor();
  isOffline = false;
  await page.getByRole('tablist').waitFor();
});

test('a browser in French starts in French, and in English while its texts can not be loaded', async () => {
  const page = await world.open({language: 'fr-FR'});
  await page.getByText('Rejoindre une équipe').waitFor();
  await page.route('**/fr-*.js', route => route.abort());
  await page.reload();
  await page.getByText('Join existing team').waitFor();
  await page.getByText('Your language could not be loaded yet.').waitFor();
  await page.unrouteAll();
  await page.getByText('Rejoindre une équipe').waitFor();
});

test('a language picked before sign-in is kept, and one that is changed later stays changed', async () => {
  const page = await world.open();
  await page.getByLabel('Select language').click();
  await page.getByText('Français').click();
  // the user had another language, and the service takes its time to note the new one
  const settings = {path: '/user/u4/settings', times: 1};
  await world.tell('POST', '/demo/answer', {...settings, method: 'GET', body: {languageCode: 'en'}});
  await world.tell('POST', '/demo/answer', {...settings, method: 'PATCH', delay: 1000});
  await page.getByText('Rejoindre une équipe').click();
  await page.getByLabel('PhoneNumberInput').fill('81000004');
  await page.getByLabel('NextButton').click();
  await page.getByLabel('AuthCodeInput').fill('123456');
  await page.getByRole('tablist').waitFor();
  await page.waitForTimeout(500);
  expect(await readTabs(page)).toContain('PLUS');

  await openMore(page, 'Profile');
  await page.getByTestId('HeaderTextButton-Modifier').click();
  await page.getByRole('button', {name: 'Langue, Français'}).click();
  await page.getByText('日本語').click();
  await page.getByTestId('SelectLanguage').click();
  await page.getByText('Enregistrer').click();
  await page.getByRole('heading', {name: 'プロフィール'}).waitFor();
  await page.reload();
  await page.getByRole('tablist').getByText('その他').waitFor();
});

test.each([
  [1, MANAGER_TABS],
  [4, EMPLOYEE_TABS],
])(
  'every start-up load of person %i is sent once, side by side, and the tabs wait for none',
  async (person, expected) => {
    const page = await world.open();
    await enterNumber(page, person);
    const answer = await holdCalls(page, /\/(staff|sections)$/);
    const reads = listReads(page);
    await page.getByLabel('AuthCodeInput').fill('123456');
    await page.getByRole('tablist').waitFor();
    expect(await readTabs(page)).toEqual(expected);
    const sections = page.waitForResponse(/\/sections$/);
    answer();
    await sections;
    await page.waitForTimeout(1000); // a second load would follow
    expect(findRepeated(reads)).toEqual([]);
  },
);

test('a restart reads the day while the session is being renewed, and nothing twice', async () => {
  const page = await world.open();
  await world.signIn(page, 4);
  const reads = listReads(page);
  await page.route('**/v1/token?*', async route => {
    while (!reads.includes('/own-clockable-shift-slots')) await page.waitForTimeout(50);
    await route.continue();
  });
  const roles = page.waitForResponse(/\/roles$/);
  await page.reload();
  await page.getByLabel('CheckInBtn-Orchard').waitFor();
  await roles;
  await page.waitForTimeout(1000); // a second load would follow
  expect(findRepeated(reads)).toEqual([]);
});
