import {chromium, type Page} from 'playwright-core';
import {serveBuild, startApp} from '../e2e/serveBuild';
import {findLongestTask, openDay, timeBreaks} from './day';
import {compareScreens} from './manager';

const {BUILD = '', FLOOR = '', CHROMIUM} = process.env;
const ROUNDS = 7;
const PRESSES = 15;
const PASSES = 5;
const VISITS = 3;

const median = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1] ?? NaN;

const viewport = {width: 390, height: 844};

/**
 * Returns the milliseconds that each page takes to show its first line, with a new profile each time. The last page is
 * that of somebody who is signed in. The pages take turns, so that other work on the machine slows them all alike.
 */
const startTimes = async (pages: readonly (readonly [address: string, firstLine: string])[]) => {
  const times = pages.map((): number[] => []);
  const browser = await chromium.launch({executablePath: CHROMIUM});
  const signedIn = await browser.newPage({viewport});
  await openDay(signedIn, pages.at(-1)?.[0] ?? '');
  const storageState = await signedIn.context().storageState();
  await signedIn.close();
  for (let round = 0; round < ROUNDS; round++) {
    for (const [index, [address, firstLine]] of pages.entries()) {
      const isLast = index === pages.length - 1;
      const context = await browser.newContext({viewport, ...(isLast && {storageState})});
      const page = await context.newPage();
      await page.goto(address, {waitUntil: 'commit'});
      // looks at every frame; a locator may wait half a second between two looks
      const shown = await page.waitForFunction(
        line =>
          document
            .evaluate(`//body//*[text()="${line}"][not(ancestor::*[@aria-hidden="true"])]`, document)
            .iterateNext() && performance.now(),
        firstLine,
      );
      times[index]?.push(Number(await shown.jsonValue()));
      await context.close();
    }
  }
  await browser.close();
  return times.map(median);
};

const tell = (name: string, value: number, floor: number, aim: number) =>
  console.log(
    `${name.padEnd(52)} ${(value / floor).toFixed(2)}  (aim ${aim}; ${value.toFixed(1)} ms against ${floor.toFixed(1)} ms)`,
  );

const measure = async () => {
  const app = await startApp(BUILD);
  const floor = await serveBuild(FLOOR);

  const [start = NaN, emptyStart = NaN, dayStart = NaN] = await startTimes([
    [app.address, 'Rostiva'],
    [floor.address, 'Empty'],
    [app.address, 'Clock In'],
  ]);
  tell('start to a usable first screen / an empty app', start, emptyStart, 1.5);
  tell("start to an employee's first card / an empty app", dayStart, emptyStart, 3);

  const browser = await chromium.launch({executablePath: CHROMIUM});
  const page: Page = await browser.newPage();
  await page.goto(`${app.address}/bench`);
  await page.getByText('Ready to measure').waitFor();
  const reply = await page.evaluate(() =>
    (globalThis as unknown as {measureReply(rounds: number): {parse: number[]; take: number[]}}).measureReply(25),
  );
  tell('taking a reply of 2,000 slots / parsing its text', median(reply.take), median(reply.parse), 1);
  await page.close();

  const day = await browser.newPage({viewport});
  await openDay(day, `${app.address}/bench/large`);
  await day.getByLabel('CheckInBtn-Orchard').click();
  await day.getByTestId('RoundedButton-Back to Daily').click();
  const inDemo = await timeBreaks(day, PRESSES);
  await day.evaluate(() => (globalThis as unknown as {growOrganisation(): void}).growOrganisation());
  tell(
    'a press with 1,000 staff, 400 shifts / in the demo',
    median(await timeBreaks(day, PRESSES)),
    median(inDemo),
    1.2,
  );
  const longest = await findLongestTask(day, PASSES);
  const told = longest < 50 ? 'under 50' : longest.toFixed(0);
  console.log(`${'longest task while 20 cards scroll'.padEnd(52)} ${told} ms  (aim under 50)`);
  for (const {name, inDemo: demo, inLarge} of await compareScreens(browser, BUILD, VISITS)) {
    tell(`CPU time of ${name} with 1,000 staff / in the demo`, median(inLarge), median(demo), 1.5);
  }
  await browser.close();

  await Promise.all([app.stop(), floor.stop()]);
};

void measure();
