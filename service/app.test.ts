import {deleteApp, initializeApp} from 'firebase/app';
import {connectAuthEmulator, getAuth, signInWithCustomToken} from 'firebase/auth';
import {connectDatabaseEmulator, getDatabase, goOffline, onValue, ref} from 'firebase/database';
import {
  connectStorageEmulator,
  getBytes,
  getDownloadURL,
  getStorage,
  ref as fileRef,
  uploadBytes,
} from 'firebase/storage';
import {startService} from './app';

let service: Awaited<ReturnType<typeof startService>>;
let address: string;

beforeEach(async () => {
  service = await startService({port: 0});
  address = `http://localhost:${service.port}`;
});
afterEach(() => service.stop());

const send = async (method: string, path: string, body?: object, token?: string) => {
  const reply = await fetch(address + path, {
    method,
    headers: {'Content-Type': 'application/json', ...(token && {Authorization: `Bearer ${token}`})},
    body: body && JSON.stringify(body),
  });
  return {status: reply.status, body: (await reply.json()) as Record<string, unknown>};
};

/** Signs in as the app does: with a code, then with the custom token that it gives. */
const signIn = async (phoneNumber: string) => {
  const app = initializeApp({apiKey: 'local', projectId: 'rostiva', storageBucket: 'rostiva'}, phoneNumber);
  const auth = getAuth(app);
  connectAuthEmulator(auth, address, {disableWarnings: true});
  await send('POST', '/otp/request', {phoneNumber});
  const {body} = await send('POST', '/otp/verify', {phoneNumber, otp: '123456'});
  const {user} = await signInWithCustomToken(auth, body as unknown as string);
  return {app, user};
};

test('the official client signs in, hears of changes in the database and keeps files', async () => {
  const {app, user} = await signIn('+6581000002');
  expect((await user.getIdTokenResult(true)).claims).toMatchObject({orgId: 'kopi-corner', accessLevel: 'manager'});

  const database = getDatabase(app, `${address}?ns=rostiva`);
  connectDatabaseEmulator(database, 'localhost', service.port);
  const heard: unknown[] = [];
  const changed = new Promise<void>(resolve => {
    onValue(ref(database, `Users/${user.uid}/orgClaim/lastUpdateTime`), snapshot => {
      heard.push(snapshot.val());
      if (heard.length === 1) void send('PATCH', `/demo/users/${user.uid}`, {orgId: 'matcha-stand'});
      else resolve();
    });
  });
  await changed;
  expect(heard).toEqual([null, expect.any(Number)]);
  expect((await user.getIdTokenResult(true)).claims).toMatchObject({orgId: 'matcha-stand', accessLevel: 'employee'});

  const store = getStorage(app);
  connectStorageEmulator(store, 'localhost', service.port);
  const file = fileRef(store, 'photos/a b.txt');
  await uploadBytes(file, new TextEncoder().encode('latte'), {contentType: 'text/plain'});
  expect(await (await fetch(await getDownloadURL(file))).text()).toBe('latte');
  expect(new TextDecoder().decode(await getBytes(file))).toBe('latte');

  goOffline(database);
  await deleteApp(app);
});

test('a call needs a valid token, and a manager where the record is the organisation’s', async () => {
  expect(await send('GET', '/roles')).toMatchObject({status: 401, body: {statusCode: 401}});
  const {app, user} = await signIn('+6581000004');
  const token = await user.getIdToken();
  expect((await send('GET', '/roles', undefined, token)).status).toBe(200);
  expect(await send('POST', '/roles/', {name: 'Baker'}, token)).toMatchObject({
    status: 403,
    body: {message: 'Only managers can do this'},
  });
  await deleteApp(app);
});

test('a scene tells the next calls how to end, and a reset signs nobody out', async () => {
  const {app, user} = await signIn('+6581000001');
  const token = await user.getIdToken();
  await send('POST', '/demo/answer', {method: 'GET', path: '/roles', status: 409, body: {message: 'Clash'}, times: 1});
  await send('POST', '/demo/answer', {method: 'POST', path: '/roles/', drop: 'after', times: 1});
  expect(await send('GET', '/roles', undefined, token)).toEqual({status: 409, body: {message: 'Clash'}});
  await expect(send('POST', '/roles/', {name: 'Baker'}, token)).rejects.toThrow();
  const names = async () =>
    ((await send('GET', '/roles', undefined, token)).body as unknown as {name: string}[]).map(({name}) => name);
  expect(await names()).toContain('Baker');
  await send('POST', '/demo/reset', {});
  expect(await names()).toEqual(['Barista', 'Cashier', 'Cook']);
  await deleteApp(app);
});
