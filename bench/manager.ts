import type {Browser, Page} from 'playwright-core';
import {startApp} from '../e2e/serveBuild';
import {enterNumber} from '../e2e/world';
import {growOrganisation} from './largeOrganisation';

/** What a manager opens, and something that it shows. */
const screens: Record<string, (page: Page) => Promise<void>> = {
  Alerts: async page => {
    await page.getByRole('button', {name: 'Notifications'}).first().click();
    await page.getByText('Unscheduled Clock In Requests').waitFor();
  },
  'the week grid': async page => {
    await page.getByRole('tab', {name: 'SCHEDULE'}).click();
    await page.getByText('Support Staff').waitFor();
  },
  'the team timesheet': async page => {
    await page.getByRole('tab', {name: 'TIMESHEET'}).click();
    await page.getByRole('heading').nth(3).waitFor();
  },
  'My Team': async page => {
    await page.getByRole('tab', {name: 'MORE'}).click();
    await page.getByText('My Team', {exact: true}).click();
    await page.getByText('Add Staff').waitFor();
  },
  Announcements: async page => {
    await page.getByText('Announcements', {exact: true}).click();
    await page.getByText('Create New Post').waitFor();
  },
};
const goBack = (page: Page) => page.getByLabel('Back', {exact: true}).click();

/** Signs in a manager, opens each screen once, and returns the milliseconds of CPU time that each takes the page. */
const timeScreens = async (page: Page, address: string) => {
  const running = new Set<object>();
  page.on('request', request => running.add(request));
  page.on('requestfinished', request => running.delete(request));
  page.on('requestfailed', request => running.delete(request));
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Performance.enable');
  const readTime = async () => {
    const {metrics} = await devTools.send('Performance.getMetrics');
    return (metrics.find(({name}) => name === 'ThreadTime')?.value ?? NaN) * 1000;
  };
  /** Waits until the page has had nothing to load or to draw for a while. */
  const settle = async () => {
    for (let [time, restful] = [await readTime(), 0]; restful < 3;) {
      await page.waitForTimeout(500);
      const now = await readTime();
      restful = running.size || now - time > 20 ? 0 : restful + 1;
      time = now;
    }
    return readTime();
  };

  await page.goto(address);
  await enterNumber(page, 2);
  await page.getByLabel('AuthCodeInput').fill('123456');
  await page.getByRole('tablist').waitFor();
  const times: Record<string, number> = {};
  for (const [name, open] of Object.entries(screens)) {
    const before = await settle();
    await open(page);
    times[name] = (await settle()) - before;
    if (await page.getByLabel('Back', {exact: true}).count()) await goBack(page);
  }
  return times;
};

/**
 * Opens the screens in the demo organisation and in a large one, several times by turns.
 * Returns the times of each screen in both.
 */
export const compareScreens = async (browser: Browser, build: string, rounds: number) => {
  const times = Object.keys(screens).map(name => ({name, inDemo: [] as number[], inLarge: [] as number[]}));
  for (let round = 0; round < rounds; round++) {
    for (const size of ['inDemo', 'inLarge'] as const) {
      const app = await startApp(build, size === 'inLarge' ? growOrganisation : undefined);
      const page = await browser.newPage({viewport: {width: 390, height: 844}});
      const taken = await timeScreens(page, app.address);
      for (const entry of times) entry[size].push(taken[entry.name] ?? NaN);
      await page.close();
      await app.stop();
    }
  }
  return times;
};
