// Phones without Google's services show the map as a page of the build, in a web view.
import {readdirSync} from 'node:fs';
import {join} from 'node:path';
import {pathToFileURL} from 'node:url';
import {chromium, type Browser} from 'playwright-core';

const {BUILD = 'dist', CHROMIUM} = process.env;
const folder = join(BUILD, 'www.bundle');
const place = {latitude: 1.3048, longitude: 103.8318};

let browser: Browser;
beforeAll(async () => {
  browser = await chromium.launch({executablePath: CHROMIUM});
});
afterAll(() => browser.close());

test('the page draws the outlet, its fence and the user by itself, and takes no title for markup', async () => {
  const page = await browser.newPage({viewport: {width: 340, height: 240}});
  const requests: string[] = [];
  page.on('request', request => requests.push(request.url()));
  const title = '<img src="https://elsewhere.example">';
  const props = {
    region: {...place, latitudeDelta: 0.005, longitudeDelta: 0.005},
    fence: {...place, radius: 100},
    fenceTitle: title,
    user: {...place, latitude: 1.306},
  };
  // what the web view of a phone gives its pages
  await page.addInitScript(
    initialProps => {
      const given = JSON.stringify({EXPO_DOM_HOST_OS: 'android', initialProps});
      Object.assign(window, {ReactNativeWebView: {injectedObjectJson: () => given, postMessage: () => undefined}});
    },
    {names: [], props},
  );
  const [name = ''] = readdirSync(folder).filter(file => file.endsWith('.html'));
  await page.goto(pathToFileURL(join(folder, name)).href);

  const [fence, outlet, user] = [0, 1, 2].map(index => page.locator('path').nth(index));
  await user?.waitFor();
  expect((await fence?.boundingBox())?.width).toBeGreaterThan(50);
  await outlet?.hover();
  await page.getByText(title, {exact: true}).waitFor();
  expect(requests.filter(url => !url.startsWith('file:'))).toEqual([]);
});
