// Sets a fresh machine up for `npm start` and `npm test`. It runs before any package is installed, so it uses none.
import {execFileSync, spawnSync} from 'node:child_process';
import {accessSync, constants, existsSync, readFileSync, writeFileSync} from 'node:fs';
import {createServer} from 'node:net';
import {delimiter, join} from 'node:path';
import {fileURLToPath} from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** Prints one line that says what is wrong, and ends. */
export const stop = message => {
  console.error(message);
  process.exit(1);
};

const onPath = name =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .map(folder => join(folder, name))
    .find(file => {
      try {
        accessSync(file, constants.X_OK);
        return true;
      } catch {
        return false;
      }
    });

export const ensurePackages = () => {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19))
    stop(`Rostiva needs Node.js 20.19 or newer; this is ${process.version}.`);
  const lock = readFileSync(join(root, 'package-lock.json'), 'utf8');
  const stamp = join(root, 'node_modules', '.installed-lock.json');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === lock) return;
  console.log('Installing packages …');
  const {status, stderr} = spawnSync('npm', ['ci', '--no-fund', '--no-audit'], {cwd: root, encoding: 'utf8'});
  if (status !== 0) {
    const reason = /npm (?:error|ERR!) (?!code|syscall|errno)(.*)/.exec(stderr ?? '')?.[1] ?? 'npm did not say why';
    stop(`The packages could not be installed. Is there a network? (${reason})`);
  }
  writeFileSync(stamp, lock);
};

/** In order of preference: the headless shell needs half the time, since it draws no window around a page. */
const BROWSERS = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome'];
const BROWSER_PACKAGES = ['chromium-headless-shell', 'fonts-noto-cjk', 'fonts-noto-color-emoji', 'fonts-thai-tlwg'];
const findBrowser = () => process.env.CHROMIUM ?? BROWSERS.map(onPath).find(Boolean);

/** Returns the path of a Chromium. Installs one if it can, with fonts for every language of the app. */
export const ensureBrowser = () => {
  const found = findBrowser();
  if (found) return found;
  const missing = `The scenes need Chromium. Install it (Debian: apt-get install ${BROWSER_PACKAGES.join(' ')}) or name it in CHROMIUM.`;
  if (process.getuid?.() !== 0 || !onPath('apt-get')) stop(missing);
  console.log('Installing Chromium …');
  const options = {stdio: 'ignore', env: {...process.env, DEBIAN_FRONTEND: 'noninteractive'}};
  try {
    execFileSync('apt-get', ['update'], options);
    execFileSync('apt-get', ['install', '-y', '--no-install-recommends', ...BROWSER_PACKAGES], options);
  } catch {
    stop(missing);
  }
  return findBrowser() ?? stop(missing);
};

const isFree = port =>
  new Promise(resolve => {
    const probe = createServer();
    probe.once('error', () => resolve(false));
    probe.listen(port, () => probe.close(() => resolve(true)));
  });

/** The local service listens nine ports above the app. The page relies on it. */
export const servicePortOf = appPort => appPort + 9;

export const ensurePorts = async appPort => {
  for (const port of [appPort, servicePortOf(appPort)]) {
    if (!(await isFree(port))) stop(`Port ${port} is taken. PORT=${appPort + 100} npm start moves both ports.`);
  }
};

export const offlineExpo = {EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1'};
/** What the terminal holds, but for the settings of a release: no test depends on them. */
export const testEnvironment = Object.fromEntries(
  Object.entries(process.env).filter(([name]) => !/^(EXPO_PUBLIC_|GOOGLE_SERVICE)/.test(name)),
);
/** Settings of builds for tests. On phones they look for the local service at its usual address. */
export const testBuild = {...offlineExpo, CI: '1', EXPO_PUBLIC_LOCAL_SERVICE_URL: 'http://localhost:8090'};
