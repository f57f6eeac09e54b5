import type {Page} from 'playwright-core';
import {EMPLOYEE_TABS, MANAGER_TABS} from './controls';
import {enterNumber, NOW, openWorld} from './world';

const world = openWorld();

/** The page's text once nothing more comes, without the counters that run by themselves. */
const readSettled = async (page: Page) => {
  let [text, former] = ['', ''];
  do {
    former = text;
    await page.waitForTimeout(1000);
    text = (await page.locator('body').innerText()).replace(/\d+(:\d\d)+|\d+[hms]\b/g, '…');
  } while (text !== former);
  return text;
};

const readTabs = async (page: Page, tabs: readonly string[]) => {
  const texts: string[] = [];
  for (const tab of tabs) {
    await page.getByRole('tablist').getByText(tab).click();
    texts.push(await readSettled(page));
  }
  return texts;
};

test.each([
  ['manager', 2, MANAGER_TABS],
  ['employee', 5, EMPLOYEE_TABS],
])('after a line that was gone for ten seconds from the sign-in, the %s misses nothing', async (_who, person, tabs) => {
  const usual = await world.open();
  await world.signIn(usual, person);
  const expected = await readTabs(usual, tabs);
  await usual.close();
  await world.tell('POST', '/demo/reset', {now: NOW});

  const page = await world.open();
  await enterNumber(page, person);
  let isGone = false;
  await page.route(`${world.service}/**`, route => (isGone ? route.abort('internetdisconnected') : route.continue()));
  const goAway = page.waitForResponse(/user-and-org-user-detail/).then(() => (isGone = true));
  await page.getByLabel('AuthCodeInput').fill('123456');
  await goAway;
  await page.waitForTimeout(10_000);
  isGone = false;
  // nobody touches the phone
  await page.waitForTimeout(15_000);
  expect(await readTabs(page, tabs)).toEqual(expected);
});
