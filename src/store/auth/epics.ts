import {combineEpics} from 'redux-observable';
import {concatMap, filter, ignoreElements, of, tap} from 'rxjs';
import {track} from '@/core/analytics';
import {messageOf} from '@/core/apiError';
import i18n from '@/core/i18n';
import {notify, setBugsnagUser} from '@/core/notify';
import {getMessagingToken} from '@/core/pushToken';
import {exponentialBackoff} from '@/core/retry';
import {showToast} from '@/core/toast';
import type {OwnUser} from '@/model/user';
import {identity} from '@/platform/services/identity';
import {requestFlow, type AppEpic} from '@/store/requestFlow';
import {ownUserApi} from '@/store/team/usersApi';
import {fetchOwnUser, refreshSelf} from './actions';
import {getOwnUserWithOrgUser} from './authApi';
import {refreshToken} from './token';

/** What a slow connection may take for it. */
const PATIENCE = 15_000;

/** Nothing can be shown before the own record is there: it is asked for until it comes, or until the user signs out. */
const fetchSelfFlow = requestFlow(fetchOwnUser, 'newestOnly', async (_endpoints, token) => {
  const user = await exponentialBackoff(() => getOwnUserWithOrgUser(token), {timeout: PATIENCE});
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
      // else it would not report the next sign-in of the same person
      void identity.signOut();
    }),
    ignoreElements(),
  );

let renewed = '';
/** Asks the service to write the user's claims anew, and takes the token that has them. */
const refreshSelfCall = requestFlow(refreshSelf, 'newestOnly', async () => {
  await ownUserApi.refreshSession();
  renewed = (await refreshToken()) ?? '';
});
const refreshSelfFlow: AppEpic = (action$, state$, endpoints) =>
  refreshSelfCall(action$, state$, endpoints).pipe(
    concatMap(action =>
      refreshSelf.success.match(action) && renewed ? of(action, fetchOwnUser.request(renewed)) : of(action),
    ),
  );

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
