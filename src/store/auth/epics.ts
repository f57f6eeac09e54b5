import {combineEpics} from 'redux-observable';
import {filter, ignoreElements, tap} from 'rxjs';
import {track} from '@/core/analytics';
import {messageOf} from '@/core/apiError';
import i18n from '@/core/i18n';
import {notify, setBugsnagUser} from '@/core/notify';
import {getMessagingToken} from '@/core/pushToken';
import {exponentialBackoff} from '@/core/retry';
import {showToast} from '@/core/toast';
import type {OwnUser} from '@/model/user';
import {identity} from '@/platform/services/identity';
import {answerFlow, requestFlow, type AppEpic} from '@/store/requestFlow';
import {ownUserApi} from '@/store/team/usersApi';
import {fetchOwnUser, refreshSelf} from './actions';
import {getOwnUserWithOrgUser} from './authApi';
import {onAuthTokenUpdate, refreshToken} from './token';

/** The app can show nothing before it has the user's record, so the call is repeated until it succeeds. */
const fetchSelfFlow = requestFlow(fetchOwnUser, 'newestOnly', async (_endpoints, token) => {
  const user = await exponentialBackoff(() => getOwnUserWithOrgUser(token), {timeout: 30_000, growTimeout: true});
  if (!user?.uid) throw new Error(i18n.t('Something went wrong'));
  setBugsnagUser(user.uid, user.firstName ?? '', user.phoneNumber ?? '');
  return user;
});

const fetchSelfFailedFlow: AppEpic = action$ =>
  action$.pipe(
    filter(fetchOwnUser.failure.match),
    tap(({payload}) => {
      notify('App Start Error getting own user with org user', {error: String(payload)});
      track('App Start Error', {errorClass: 'AppStartError', context: 'On fetchSelfFlow failure'});
      showToast(messageOf(payload));
      // otherwise the identity service would not report the next sign-in of the same person
      void identity.signOut();
    }),
    ignoreElements(),
  );

/** Asks the service to write the user's claims anew, and gets a token that holds them. */
const refreshSelfFlow = answerFlow(refreshSelf, 'newestOnly', async () => {
  await ownUserApi.refreshSession();
  const token = await refreshToken();
  return [refreshSelf.success(), ...(token ? [onAuthTokenUpdate(token) as never, fetchOwnUser.request(token)] : [])];
});

const refreshSelfSuccessFlow: AppEpic = action$ =>
  action$.pipe(
    filter(refreshSelf.success.match),
    tap(() => showToast(i18n.t('Session Refreshed!'))),
    ignoreElements(),
  );

const getTokenAndUpdate = async ({fcmToken}: OwnUser) => {
  const token = await getMessagingToken();
  if (token && token !== fcmToken) await ownUserApi.updateUserTokenIfNew(token);
};
const updateUserTokenFlow: AppEpic = action$ =>
  action$.pipe(
    filter(fetchOwnUser.success.match),
    tap(({payload}) => void getTokenAndUpdate(payload)),
    ignoreElements(),
  );

export const authEpics = combineEpics(
  fetchSelfFlow,
  fetchSelfFailedFlow,
  refreshSelfFlow,
  refreshSelfSuccessFlow,
  updateUserTokenFlow,
);
