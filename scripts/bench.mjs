// `npm run bench` measures how fast an exported build starts and works. Each time is compared with that of something
// simpler in the same run, so that the figures mean the same on any machine.
import {spawnSync} from 'node:child_process';
import {
  cpSync,
  mkdirSync,
  mkdtempSync,
  readFileSync,
  readdirSync,
  rmSync,
  statSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import {ensureBrowser, ensurePackages, root, stop, testBuild, testEnvironment} from './setup.mjs';

ensurePackages();
const CHROMIUM = ensureBrowser();
const work = mkdtempSync(join(tmpdir(), 'rostiva-bench-'));
process.on('exit', () => rmSync(work, {recursive: true, force: true}));

const run = (args, cwd, env) => {
  const {status, stdout, stderr} = spawnSync(process.execPath, args, {
    cwd,
    encoding: 'utf8',
    env: {...testEnvironment, ...env},
  });
  if (status !== 0) stop(`${args.join(' ')} failed:\n${stdout}${stderr}`);
  return stdout;
};
// Releases have source maps, without which the phones' bundles are a fifth larger.
const exportApp = (project, platform, to) =>
  run(
    [join(root, 'node_modules/expo/bin/cli'), 'export', '--platform', platform, '--source-maps', '--output-dir', to],
    project,
    testBuild,
  );

// Start-up is compared with an app that loads the same packages and shows one line.
const empty = join(work, 'empty');
mkdirSync(empty);
['babel.config.js', 'metro.config.js', 'tsconfig.json'].forEach(file => cpSync(join(root, file), join(empty, file)));
// package.json names the entry
writeFileSync(
  join(empty, 'package.json'),
  JSON.stringify({...JSON.parse(readFileSync(join(root, 'package.json'), 'utf8')), main: 'index.tsx'}),
);
cpSync(join(root, 'bench/empty.tsx'), join(empty, 'index.tsx'));
symlinkSync(join(root, 'node_modules'), join(empty, 'node_modules'));

exportApp(root, 'all', join(work, 'build'));
exportApp(empty, 'web', join(work, 'floor'));

// The browser's page names the scripts that a start loads. The others, such as languages, come when they are needed.
const page = readFileSync(join(work, 'build/index.html'), 'utf8');
const sizeOf = folder =>
  readdirSync(folder)
    .filter(name => name.endsWith('.hbc') || page.includes(name))
    .reduce((sum, name) => sum + statSync(join(folder, name)).size, 0);
for (const platform of ['android', 'ios', 'web']) {
  const size = sizeOf(join(work, 'build/_expo/static/js', platform));
  console.log(`bundle for ${platform.padEnd(8)} ${(size / 2 ** 20).toFixed(1)} MB`);
}

process.stdout.write(
  run(['--import', 'tsx', 'bench/measure.ts'], root, {
    CHROMIUM,
    BUILD: join(work, 'build'),
    FLOOR: join(work, 'floor'),
  }),
);
