import {track} from '@/core/analytics';
import {api} from '@/core/api';
import {notify} from '@/core/notify';
import {Cancelled, endScope} from '@/core/sessionScope';
import type {TokenClaims} from '@/model/user';
import {realtimeDatabase} from '@/platform/services/database';
import {identity} from '@/platform/services/identity';
import type {Dispatch, GetState} from '@/store/storeAccess';
import {fetchOwnUser, setSessionToken} from './actions';
import {sltCurrOrgId, sltIsSessionRestoring} from './selectors';

type Claims = Omit<TokenClaims, 'data'> & {exp?: number};

/** The middle part of a token, in the plain base64 alphabet. */
const getTokenBase64String = (token: string) => (token.split('.')[1] ?? '').replaceAll('-', '+').replaceAll('_', '/');

const readPayload = (token: string) =>
  JSON.parse(
    new TextDecoder().decode(Uint8Array.from(atob(getTokenBase64String(token)), byte => byte.charCodeAt(0))),
  ) as Claims & {
    firstLogin?: Claims;
  };

/** A claim that is missing on top is taken from those of the first sign-in. */
const getDataFromToken = (token: string) => {
  const {firstLogin, ...claims} = readPayload(token);
  return {
    orgId: claims.orgId ?? firstLogin?.orgId ?? '',
    accessLevel: claims.accessLevel ?? firstLogin?.accessLevel ?? '',
    isSuper: claims.isSuper ?? firstLogin?.isSuper,
  };
};

export const isTokenExpired = (token: string) => {
  const {exp} = readPayload(token);
  return exp !== undefined && Math.ceil(Date.now() / 1000) >= exp;
};

/** A freshly issued token of the signed-in user. Without network this fails, and signs nobody out. */
export const refreshToken = async () => {
  const user = await identity.getUser();
  const token = await identity.renewToken();
  // whoever has signed out meanwhile must not come back by it
  if (token && identity.getCurrentUid() !== user?.uid) throw new Cancelled();
  if (token) return token;
  notify('Refreshing Token has no current user, signing out', {errorClass: 'AuthError', context: 'Refreshing Token'});
  await identity.signOut();
  return undefined;
};

/** Every later call goes out with this token, and the session knows its claims. */
export const onAuthTokenUpdate = (token: string) => (dispatch: Dispatch, getState: GetState) => {
  try {
    const claims = getDataFromToken(token);
    const orgId = sltCurrOrgId(getState());
    const isOther = orgId && orgId !== claims.orgId;
    // what was asked for the organisation before has no place in this one
    if (isOther) endScope();
    api.setToken(token);
    dispatch(setSessionToken({...claims, data: token}));
    // the own record is the same in every organisation, but the app may be waiting for it,
    // and that of somebody who was let go still names the lost place
    if (isOther && (!claims.accessLevel || sltIsSessionRestoring(getState()))) dispatch(fetchOwnUser.request(token));
  } catch (error) {
    const report = {errorClass: 'AuthError', context: 'On Auth token update'};
    notify(error, report);
    track('AuthError', report);
  }
};

let stopListening: (() => void) | undefined;

/** The service notes when it changes a user's place in an organisation: the claims of a new token then tell it. */
export const setupTokenListener = (onToken: (token: string) => void, uid: string) => {
  teardownTokenListener();
  const report = (error: unknown) => notify(error, {errorClass: 'AuthError', context: 'Token Listener Failure'});
  stopListening = realtimeDatabase.onValue(
    `Users/${uid}/orgClaim/lastUpdateTime`,
    () =>
      void refreshToken().then(
        token => token && onToken(token),
        () => undefined,
      ),
    report,
  );
};
export const teardownTokenListener = () => {
  stopListening?.();
  stopListening = undefined;
};
