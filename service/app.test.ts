import {deleteApp, initializeApp, type FirebaseApp} from 'firebase/app';
import type * as FirebaseAuth from 'firebase/auth';
import {
  connectDatabaseEmulator,
  get,
  getDatabase,
  goOffline,
  limitToLast,
  onValue,
  query,
  ref,
  update,
} from 'firebase/database';
import {
  connectStorageEmulator,
  getBytes,
  getDownloadURL,
  getStorage,
  ref as fileRef,
  uploadBytes,
} from 'firebase/storage';
import {startTestService, type TestService} from './testing';

// the client's build for Node.js can't sign in with a phone number
const {
  connectAuthEmulator,
  initializeAuth,
  inMemoryPersistence,
  isSignInWithEmailLink,
  PhoneAuthProvider,
  signInWithCredential,
  signInWithCustomToken,
  signInWithEmailLink,
} = jest.requireActual<typeof FirebaseAuth>('../node_modules/@firebase/auth/dist/browser-cjs/index.js');

let service: TestService;
let app: FirebaseApp;
let auth: FirebaseAuth.Auth;

beforeEach(async () => {
  service = await startTestService();
  app = initializeApp({apiKey: 'local', projectId: 'rostiva', storageBucket: 'rostiva'});
  auth = initializeAuth(app, {persistence: inMemoryPersistence});
  connectAuthEmulator(auth, service.address, {disableWarnings: true});
});
afterEach(async () => {
  await auth.signOut();
  await deleteApp(app);
  await service.stop();
});

/** Signs in as the app does: the one-time code brings a custom token. */
const signIn = async (phoneNumber: string) => {
  const {body} = await service.send('POST', '/otp/verify', {phoneNumber, otp: '123456'});
  return (await signInWithCustomToken(auth, body)).user;
};

test('the official client signs in with a custom token, a phone code and an e-mail link', async () => {
  const user = await signIn('+6581000002');
  expect((await user.getIdTokenResult(true)).claims).toMatchObject({orgId: 'kopi-corner', accessLevel: 'manager'});

  auth.settings.appVerificationDisabledForTesting = true;
  const verifier = {type: 'recaptcha', verify: async () => 'verified', _reset: () => undefined};
  const session = await new PhoneAuthProvider(auth).verifyPhoneNumber('+6581000003', verifier);
  const enter = (code: string) => signInWithCredential(auth, PhoneAuthProvider.credential(session, code));
  await expect(enter('000000')).rejects.toMatchObject({code: 'auth/invalid-verification-code'});
  expect((await enter('123456')).user.uid).toBe('u3');

  const email = 'priya.nair@example.com';
  await service.send('POST', '/auth/email-link-authentication/send-email', {email});
  const [{link}] = (await service.send('GET', '/demo/sent')).body.emails;
  expect(isSignInWithEmailLink(auth, link)).toBe(true);
  expect((await signInWithEmailLink(auth, email, link)).user.uid).toBe('u4');
  await expect(signInWithEmailLink(auth, email, link)).rejects.toMatchObject({code: 'auth/invalid-action-code'});
});

test('the database tells listeners of each change, and denies people the notifications of others', async () => {
  const user = await signIn('+6581000002');
  const database = getDatabase(app, `${service.address}?ns=rostiva`);
  connectDatabaseEmulator(database, 'localhost', service.port);

  const heard: unknown[] = [];
  await new Promise<void>(resolve => {
    onValue(ref(database, `Users/${user.uid}/orgClaim/lastUpdateTime`), snapshot => {
      heard.push(snapshot.val());
      if (heard.length === 1) void service.send('PATCH', `/demo/users/${user.uid}`, {orgId: 'matcha-stand'});
      else resolve();
    });
  });
  expect(heard).toEqual([null, expect.any(Number)]);
  expect((await user.getIdTokenResult(true)).claims).toMatchObject({orgId: 'matcha-stand', accessLevel: 'employee'});

  const members = await get(ref(database, 'Organisations/kopi-corner/members'));
  expect(members.val()).toMatchObject({u4: 'kopi-corner-u4'});
  const levels: string[] = [];
  await new Promise<void>(resolve => {
    onValue(ref(database, `OrgUser/${members.val().u4}`), snapshot => {
      levels.push(snapshot.val().accessLevel);
      if (levels.length > 1) return resolve();
      void service.as('u1')('PATCH', '/orguser/kopi-corner-u4', {accessLevel: 'supervisor'});
    });
  });
  expect(levels).toEqual(['employee', 'supervisor']);

  const own = ref(database, `UserNotifications/${user.uid}`);
  const notifications = async () => (await get(query(own, limitToLast(100)))).val();
  expect(await notifications()).toMatchObject({published: {read: false}});
  await update(own, {'published/read': true});
  expect(await notifications()).toMatchObject({published: {read: true}});
  await expect(get(ref(database, 'UserNotifications/u4'))).rejects.toThrow('Permission denied');
  goOffline(database);
});

test('a signed-in person uploads a file and gets it back, by its path and by a link', async () => {
  const store = getStorage(app);
  connectStorageEmulator(store, 'localhost', service.port);
  const file = fileRef(store, 'photos/a b.txt');
  const upload = () => uploadBytes(file, new TextEncoder().encode('latte'), {contentType: 'text/plain'});
  await expect(upload()).rejects.toMatchObject({code: 'storage/unauthorized'});
  await signIn('+6581000004');
  await upload();
  const reply = await fetch(await getDownloadURL(file));
  expect([reply.headers.get('content-type'), await reply.text()]).toEqual(['text/plain', 'latte']);
  expect(new TextDecoder().decode(await getBytes(file))).toBe('latte');
});

test('a call needs a token, the right organisation and, where managers decide, a manager', async () => {
  expect(await service.send('GET', '/roles')).toMatchObject({status: 401, body: {statusCode: 401}});
  const employee = service.as('u4');
  expect((await employee('GET', '/roles')).status).toBe(200);
  for (const [method, path, body] of [
    ['POST', '/roles/', {name: 'Baker'}],
    ['PATCH', '/organisations/details/flags/checklist', {claimsEnabled: true}],
    ['POST', '/staff/remove', {userId: 'u5', orgId: 'kopi-corner'}],
  ] as const) {
    expect(await employee(method, path, body)).toMatchObject({
      status: 403,
      body: {statusCode: 403, message: 'Only managers can do this'},
    });
  }
  const manager = service.as('u2');
  expect((await manager('PATCH', '/sections/ginza', {name: 'Ours'})).status).toBe(404);
  expect((await manager('PUT', '/organisations/information/matcha-stand', {name: 'Ours'})).status).toBe(403);
});

test('a scene decides how the next calls end, and a reset signs nobody out', async () => {
  const owner = service.as('u1');
  const tell = (answer: object) => service.send('POST', '/demo/answer', answer);
  const names = async () => (await owner('GET', '/roles')).body.map(({name}: {name: string}) => name);

  await tell({method: 'GET', path: '/roles', status: 409, body: {message: 'Clash'}, delay: 50, times: 2});
  const asked = Date.now();
  for (const _call of [1, 2]) expect(await owner('GET', '/roles')).toEqual({status: 409, body: {message: 'Clash'}});
  expect(Date.now() - asked).toBeGreaterThanOrEqual(95);
  expect(await names()).toEqual(['Barista', 'Cashier', 'Cook']);

  await tell({method: 'POST', path: '/roles/', drop: 'before'});
  await expect(owner('POST', '/roles/', {name: 'Baker'})).rejects.toThrow();
  expect(await names()).not.toContain('Baker');
  await tell({method: 'POST', path: '/roles/', drop: 'after'});
  await expect(owner('POST', '/roles/', {name: 'Baker'})).rejects.toThrow();
  expect(await names()).toContain('Baker');

  const token = await service.tokenOf('u1');
  await tell({method: 'GET', path: '/roles', status: 500});
  await service.send('POST', '/demo/reset', {});
  expect((await service.send('GET', '/roles', undefined, token)).body).toHaveLength(3);
});
