import type {Hono} from 'hono';
import {ONE_TIME_CODE, type State} from './state';
import {createIdToken, LIFETIME, readToken, uidOfCustomToken} from './tokens';

const BASE = '/identitytoolkit.googleapis.com/v1';

/** The hosted identity service, as its client asks it. */
export const serveIdentity = (app: Hono, state: State) => {
  const failure = (message: string) => ({error: {code: 400, message, errors: [{message}]}});
  const session = (uid: string) => ({
    localId: uid,
    idToken: createIdToken(uid, state.demo),
    refreshToken: uid,
    expiresIn: String(LIFETIME),
    isNewUser: false,
  });

  app.post(`${BASE}/accounts:signInWithCustomToken`, async context => {
    const {token} = await context.req.json<{token: string}>();
    const uid = uidOfCustomToken(token);
    return uid ? context.json(session(uid)) : context.json(failure('INVALID_CUSTOM_TOKEN'), 400);
  });

  app.post(`${BASE}/accounts:lookup`, async context => {
    const {idToken} = await context.req.json<{idToken: string}>();
    const uid = readToken(idToken)?.user_id ?? '';
    const phoneNumber = state.demo.people.get(uid)?.phoneNumber;
    return context.json({users: [{localId: uid, phoneNumber, createdAt: '1700000000000', providerUserInfo: []}]});
  });

  app.post('/securetoken.googleapis.com/v1/token', async context => {
    const uid = String((await context.req.parseBody()).refresh_token);
    const idToken = createIdToken(uid, state.demo);
    return context.json({
      access_token: idToken,
      id_token: idToken,
      refresh_token: uid,
      expires_in: String(LIFETIME),
      token_type: 'Bearer',
      user_id: uid,
    });
  });

  app.post(`${BASE}/accounts:sendVerificationCode`, async context => {
    const {phoneNumber} = await context.req.json<{phoneNumber: string}>();
    const sessionInfo = `session-${state.phoneSessions.size + 1}`;
    state.phoneSessions.set(sessionInfo, phoneNumber);
    state.sent.codes.push({phoneNumber, code: ONE_TIME_CODE});
    return context.json({sessionInfo});
  });

  app.post(`${BASE}/accounts:signInWithPhoneNumber`, async context => {
    const {sessionInfo, code} = await context.req.json<{sessionInfo: string; code: string}>();
    const phoneNumber = state.phoneSessions.get(sessionInfo);
    const person = [...state.demo.people.values()].find(other => other.phoneNumber === phoneNumber);
    if (code !== ONE_TIME_CODE || !person) return context.json(failure('INVALID_CODE'), 400);
    return context.json({...session(person.uid), phoneNumber});
  });

  app.post(`${BASE}/accounts:signInWithEmailLink`, async context => {
    const {email, oobCode} = await context.req.json<{email: string; oobCode: string}>();
    const person = state.demo.people.get(oobCode);
    return person ? context.json({...session(person.uid), email}) : context.json(failure('INVALID_OOB_CODE'), 400);
  });
};
