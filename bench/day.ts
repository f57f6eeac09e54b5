import type {Page} from 'playwright-core';
import {enterNumber} from '../e2e/world';

/** Milliseconds between two presses. The app takes quicker ones on the break button for one. */
const REST = 1100;
const CARDS = 20;

/** Signs in an employee who has a shift now. */
export const openDay = async (page: Page, address: string) => {
  await page.goto(address);
  await enterNumber(page, 4);
  await page.getByLabel('AuthCodeInput').fill('123456');
  await page.getByLabel('CheckInBtn-Orchard').waitFor();
};

/** Presses one control, and returns the milliseconds until a frame shows another. */
const timePress = (page: Page, pressed: string, shown: string) =>
  page.evaluate(
    ([from, to]) =>
      new Promise<number>(resolve => {
        const start = performance.now();
        const observer = new MutationObserver(() => {
          if (!document.querySelector(to)) return;
          observer.disconnect();
          requestAnimationFrame(() => resolve(performance.now() - start));
        });
        observer.observe(document.body, {childList: true, subtree: true});
        document.querySelector<HTMLElement>(from)?.click();
      }),
    [pressed, shown] as const,
  );

/** Starts and ends breaks, and returns the time of each press. Each asks the service, whose answer changes the day. */
export const timeBreaks = async (page: Page, rounds: number) => {
  const times: number[] = [];
  for (let round = 0; round < rounds; round++) {
    await page.waitForTimeout(REST);
    times.push(await timePress(page, '[aria-label=BreakBtn] button', '[data-testid^=RoundedButton]'));
    await page.getByTestId(/^RoundedButton/).click();
  }
  return times;
};

/** Scrolls down and up, and returns the longest task in milliseconds. The browser reports none under 50. */
const scroll = async (page: Page) => {
  await page.evaluate(() => {
    const tasks: number[] = [];
    Object.assign(globalThis, {tasks});
    new PerformanceObserver(list => tasks.push(...list.getEntries().map(({duration}) => duration))).observe({
      entryTypes: ['longtask'],
    });
  });
  await page.mouse.move(200, 400);
  for (const distance of [...Array<number>(60).fill(150), ...Array<number>(60).fill(-150)]) {
    await page.mouse.wheel(0, distance);
    await page.waitForTimeout(16);
  }
  return page.evaluate(() => Math.max(0, ...(globalThis as unknown as {tasks: number[]}).tasks));
};

/** Returns the longest task while a day of many cards scrolls. The best pass counts: other work only adds to it. */
export const findLongestTask = async (page: Page, passes: number) => {
  await page.route('**/own-clockable-shift-slots', async route => {
    const response = await route.fetch();
    const [slot] = (await response.json()) as {id: string; ShiftRecord: object}[];
    const json = Array.from({length: CARDS}, (_value, index) => {
      const id = `card-${index}`;
      return {...slot, id, ShiftRecord: {...slot?.ShiftRecord, id: `record-${index}`, shiftSlotId: id}};
    });
    await route.fulfill({response, json});
  });
  const longest: number[] = [];
  for (let pass = 0; pass < passes; pass++) {
    await page.reload();
    await page.getByLabel('BreakBtn').nth(2).waitFor();
    await page.waitForTimeout(REST);
    longest.push(await scroll(page));
  }
  return Math.min(...longest);
};
