import {pressBackKey} from './controls';
import {openWorld} from './world';

const world = openWorld();

/** Finds elements that are too small for a finger, wider than their place, or beyond the edge of the screen. */
const findFaults = () => {
  // the other pages of a list that is swiped lie outside on purpose
  const isSwiped = (element: Element): boolean =>
    (['auto', 'scroll'].includes(getComputedStyle(element).overflowX) &&
      element.scrollWidth > element.clientWidth + 1) ||
    (element.parentElement !== null && isSwiped(element.parentElement));
  const drawn = [...document.querySelectorAll('[data-testid^=kit-] *')].filter(element => !isSwiped(element));
  const nameOf = (element: Element) => element.getAttribute('aria-label') ?? element.textContent ?? element.tagName;
  const isTooSmall = (element: Element) => {
    const {width, height} = element.getBoundingClientRect();
    // a link within a sentence is as high as its line
    if (getComputedStyle(element).display === 'inline') return false;
    return element.matches('button, [role=checkbox], [role=link], input, textarea') && Math.min(width, height) < 44;
  };
  const isCutOff = (element: Element) =>
    element.scrollWidth > element.clientWidth + 1 && getComputedStyle(element).overflowX !== 'visible';
  const isOutside = (element: Element) => {
    const {left, right} = element.getBoundingClientRect();
    return left < -1 || right > innerWidth + 1;
  };
  return {
    tooSmall: drawn.filter(isTooSmall).map(nameOf),
    cutOff: drawn.filter(isCutOff).map(nameOf),
    outside: drawn.filter(isOutside).map(nameOf),
  };
};

test.each(['en-GB', 'fr-FR', 'ja-JP', 'th-TH'])('the kit fits large and small phones in %s', async language => {
  const page = await world.open({path: '/kit', language});
  await page.getByTestId('kit-Modals').waitFor();
  await page.evaluate(() => document.fonts.ready);
  for (const width of [390, 320]) {
    await page.setViewportSize({width, height: 568});
    expect({width, ...(await page.evaluate(findFaults))}).toEqual({width, tooSmall: [], cutOff: [], outside: []});
  }
});

test('letters that the app’s font lacks are as bold as those that it has', async () => {
  const page = await world.open({path: '/kit', language: 'th-TH'});
  await page.getByTestId('kit-Modals').waitFor();
  const bold = await page.evaluate(() =>
    [...document.querySelectorAll('[data-testid^=kit-] *')]
      .map(element => getComputedStyle(element))
      .filter(({fontFamily}) => fontFamily.endsWith('Bold'))
      .map(({fontWeight}) => Number(fontWeight)),
  );
  expect(Math.min(...bold)).toBe(600);
});

test('a modal opens by keyboard, and closes with Escape and with the back key', async () => {
  const page = await world.open({path: '/kit'});
  const modal = page.getByRole('dialog');
  const closings = [() => page.keyboard.press('Escape'), () => pressBackKey(page)];
  for (const close of closings) {
    await page.getByTestId('RoundedButton-TextModal').press('Enter');
    await modal.getByText('Unable to clock in').waitFor();
    await close();
    await modal.waitFor({state: 'detached'});
  }
});

test('the back key closes a menu of three dots', async () => {
  const page = await world.open({path: '/kit'});
  await page.getByRole('button', {name: 'More', exact: true}).first().click();
  const item = page.getByRole('menuitem');
  await item.waitFor();
  await pressBackKey(page);
  await item.waitFor({state: 'detached'});
});

test('the space bar ticks a box', async () => {
  const page = await world.open({path: '/kit'});
  const box = (checked: boolean) => page.getByRole('checkbox', {name: 'Copy shifts to another week', checked});
  await box(true).press('Space');
  await box(false).waitFor();
});
