// `npm start` serves the app for a browser, and starts the local service beside it. PORT moves both.
import {spawn} from 'node:child_process';
import {ensurePackages, ensurePorts, offlineExpo, root, servicePortOf, stop} from './setup.mjs';

ensurePackages();
const port = Number(process.env.PORT ?? 8081);
const servicePort = servicePortOf(port);
await ensurePorts(port);

const children = [];
const end = (code = 0) => {
  children.forEach(child => child.kill());
  process.exit(code);
};
const run = (name, args, env) => {
  const child = spawn(process.execPath, args, {cwd: root, stdio: 'inherit', env: {...process.env, ...env}});
  child.on('exit', code => {
    if (code) console.error(`${name} ended with ${code}.`);
    end(code ?? 0);
  });
  children.push(child);
};
['SIGINT', 'SIGTERM'].forEach(signal => process.on(signal, () => end()));

const answers = async url => {
  for (const patience = Date.now() + 60_000; Date.now() < patience;) {
    try {
      return await fetch(url);
    } catch {
      await new Promise(resolve => setTimeout(resolve, 200));
    }
  }
  return stop(`${url} does not answer.`);
};

const service = `http://localhost:${servicePort}`;
run('The local service', ['--import', 'tsx', 'service/index.ts'], {SERVICE_PORT: String(servicePort)});
await answers(`${service}/ping`);
run('The app', ['node_modules/expo/bin/cli', 'start', '--port', String(port)], {
  ...offlineExpo,
  // a phone reaches the service under another address
  EXPO_PUBLIC_LOCAL_SERVICE_URL: process.env.EXPO_PUBLIC_LOCAL_SERVICE_URL ?? service,
});
await answers(`http://localhost:${port}/status`);

const {people, code} = await (await fetch(`${service}/demo/people`)).json();
console.log(
  [
    '',
    `The app            http://localhost:${port}`,
    `The local service  ${service}`,
    '',
    `Sign in with one of these numbers and the code ${code}:`,
    ...people.map(({phoneNumber, who}) => `  ${phoneNumber}  ${who}`),
    '',
  ].join('\n'),
);
