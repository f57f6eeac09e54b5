/*
 * Answers the calls with which a client signs in, looks up its user and renews its token. Each way
 * of signing in turns what was sent into a uid, and `signIn` answers with tokens or a refusal.
 * Signing in by phone takes two calls, joined by the `sessionInfo` under which
 * `state.phoneSessions` keeps the number. An e-mail code has to be in `state.emailCodes`
 * beforehand.
 */
import type {Context, Hono} from 'hono';
import {randomUUID} from 'node:crypto';
import {findByPhone} from './demo/staff';
import {ONE_TIME_CODE, type State} from './state';
import {createIdToken, LIFETIME, readToken} from './tokens';

/**
 * The hosted service's host name is the first part of the path, so one app can answer for several
 * hosts.
 */
const BASE = '/identitytoolkit.googleapis.com/v1';

/** Answers for the hosted identity service. */
export const serveIdentity = (app: Hono, state: State) => {
  const refuse = (context: Context, message: string) =>
    context.json({error: {code: 400, message, errors: [{message}]}}, 400);

  /** Signs a person in. If there is none, the client gets the refusal. */
  const signIn = (context: Context, uid: string | undefined, refusal: string) =>
    uid && state.demo.people.has(uid)
      ? context.json({
          localId: uid,
          idToken: createIdToken(uid, state.demo),
          refreshToken: uid,
          expiresIn: String(LIFETIME),
          isNewUser: false,
        })
      : refuse(context, refusal);

  app.post(`${BASE}/accounts:signInWithCustomToken`, async context => {
    const {token} = await context.req.json<{token: string}>();
    return signIn(context, readToken(token).uid, 'INVALID_CUSTOM_TOKEN');
  });

  app.post(`${BASE}/accounts:lookup`, async context => {
    const {idToken} = await context.req.json<{idToken: string}>();
    // An ID token names its user in `user_id`, while the custom token above does so in `uid`.
    const profile = state.demo.people.get(readToken(idToken).user_id ?? '')?.profile;
    if (!profile) return refuse(context, 'USER_NOT_FOUND');
    const {uid: localId, phoneNumber} = profile;
    return context.json({users: [{localId, phoneNumber, createdAt: '1700000000000', providerUserInfo: []}]});
  });

  app.post('/securetoken.googleapis.com/v1/token', async context => {
    // This body is a form, not JSON. `signIn` gives out the uid as the refresh token, so it can be
    // looked up directly.
    const uid = String((await context.req.parseBody()).refresh_token);
    if (!state.demo.people.has(uid)) return refuse(context, 'USER_NOT_FOUND');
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

  // nobody has to prove that they are no robot
  app.get('/identitytoolkit.googleapis.com/v2/recaptchaConfig', context =>
    context.json({recaptchaKey: 'projects/rostiva/keys/none', recaptchaEnforcementState: []}),
  );
  app.get(`${BASE}/recaptchaParams`, context => context.json({recaptchaSiteKey: 'none'}));
  app.post(`${BASE}/accounts:sendVerificationCode`, async context => {
    const {phoneNumber} = await context.req.json<{phoneNumber: string}>();
    // The number isn't looked up yet: one that belongs to nobody gets a session too, and is
    // refused when the code comes. The code is put into `state.sent.codes`, where it can be read.
    const sessionInfo = randomUUID();
    state.phoneSessions.set(sessionInfo, phoneNumber);
    state.sent.codes.push({phoneNumber, code: ONE_TIME_CODE});
    return context.json({sessionInfo});
  });

  app.post(`${BASE}/accounts:signInWithPhoneNumber`, async context => {
    const {sessionInfo, code} = await context.req.json<{sessionInfo: string; code: string}>();
    const person = findByPhone(state.demo, state.phoneSessions.get(sessionInfo));
    return signIn(context, code === ONE_TIME_CODE ? person?.profile.uid : undefined, 'INVALID_CODE');
  });

  app.post(`${BASE}/accounts:signInWithEmailLink`, async context => {
    const {email, oobCode} = await context.req.json<{email: string; oobCode: string}>();
    const uid = state.emailCodes.get(oobCode);
    // Only the sent address is put into lower case, so the profile has to hold it that way. The
    // check comes before the delete: a wrong address doesn't use up the code.
    if (state.demo.people.get(uid ?? '')?.profile.email !== email.toLowerCase())
      return refuse(context, 'INVALID_OOB_CODE');
    state.emailCodes.delete(oobCode); // a link signs in once
    return signIn(context, uid, 'INVALID_OOB_CODE');
  });
};
