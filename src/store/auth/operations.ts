import {reset, trackWithPromise} from '@/core/analytics';
import {api} from '@/core/api';
import {notify, setBugsnagUser} from '@/core/notify';
import {withTimeout} from '@/core/retry';
import {endScope, isCancelled} from '@/core/sessionScope';
import {identity, type IdentityUser} from '@/platform/services/identity';
import {supportChat} from '@/platform/services/supportChat';
import {sltOrgAndSectionProperties} from '@/store/profile/selectors';
import type {Dispatch, GetState} from '@/store/storeAccess';
import {stopListeningUserChanges} from '@/store/team/operations';
import {resetCriticalFlow} from '@/store/tracking/criticalFlowTrackings';
import {fetchOwnUser, sessionLogout} from './actions';
import {logout} from './authApi';
import {renewTokenSurely, setupTokenListener, teardownTokenListener} from './token';

/** Begins the session of a user whom the identity service reports. Without a network it waits for one. */
export const onLogin = (user: IdentityUser) => async (dispatch: Dispatch) => {
  try {
    const token = await dispatch(renewTokenSurely());
    if (!token) return;
    dispatch(fetchOwnUser.request(token));
    dispatch(setupTokenListener(user.uid));
  } catch (error) {
    if (!isCancelled(error)) throw error;
  }
};

/** Ends the session when the identity service reports that nobody is signed in. */
export const onLogout = () => (dispatch: Dispatch, getState: GetState) => {
  dispatch(stopListeningUserChanges());
  teardownTokenListener();
  supportChat.registerVisitor();
  setBugsnagUser('');
  endScope();
  api.dropToken();
  dispatch(sessionLogout(getState().session.user));
  dispatch(resetCriticalFlow());
};

/** How long a sign-out waits for the service, in milliseconds. */
const LOGOUT_LIMIT = 3000;

/** Signs out. The session itself ends when the identity service reports it. */
export const logoutUser = () => async (_dispatch: Dispatch, getState: GetState) => {
  const properties = sltOrgAndSectionProperties(getState());
  try {
    await withTimeout(logout(), LOGOUT_LIMIT);
  } catch (error) {
    notify(error, {errorClass: 'AuthError', context: 'Logout User'});
  }
  await identity.signOut();
  await trackWithPromise('Signed Out', properties).catch(() => undefined);
  reset();
};

let unsubscribe: (() => void) | undefined;

/** Listens to who is signed in. If a handler fails, nobody could use the session, so the user is signed out. */
export const setupAuthListener =
  (onUser: (user: IdentityUser) => void, onNoUser: () => void) => (dispatch: Dispatch) => {
    teardownAuthListener();
    unsubscribe = identity.onUserChange(user => {
      try {
        if (user) onUser(user);
        else onNoUser();
      } catch (error) {
        notify(error, {errorClass: 'AuthError', uid: user?.uid});
        void dispatch(logoutUser());
      }
    });
  };
export const teardownAuthListener = () => {
  unsubscribe?.();
  unsubscribe = undefined;
};
