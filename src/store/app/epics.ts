import {isAxiosError} from 'axios';
import {combineEpics} from 'redux-observable';
import {defer, filter, fromEvent, map, merge, Observable, repeat, switchMap, take, takeUntil, timer} from 'rxjs';
import {track} from '@/core/analytics';
import {getMinute, untilNextMinute} from '@/core/dates';
import {notify} from '@/core/notify';
import {exponentialBackoff} from '@/core/retry';
import {currentScope} from '@/core/sessionScope';
import {onForegroundChange} from '@/platform/appState';
import {setSessionToken} from '@/store/auth/actions';
import {requestFlow, type AppEpic} from '@/store/requestFlow';
import {
  fetchApplicationSettings,
  fetchCountryCode,
  fetchLanguages,
  fetchUnauthenticatedAppFlags,
  minuteBegan,
} from './actions';
import {getCountryCodeFromCloudflare} from './applicationSettingsApi';

export const fetchLanguagesFlow = requestFlow(fetchLanguages, 'newestOnly', ({languages: service}) => service.list());

/** The parts of an error that analytics may see. */
const trackable = (error: unknown) =>
  isAxiosError(error)
    ? {url: error.config?.url, method: error.config?.method, status: error.response?.status, message: error.message}
    : {};

const fetchCountryCodeFlow = requestFlow(fetchCountryCode, 'newestOnly', async () => {
  try {
    return await getCountryCodeFromCloudflare();
  } catch (error) {
    notify(error);
    track('Country Detection Failure', {message: (error as Error).message, error: trackable(error)});
    throw error;
  }
});

const fetchApplicationSettingsFlow = requestFlow(fetchApplicationSettings, 'newestOnly', ({applicationSettings}) =>
  applicationSettings.retrieve(),
);
/** The flags decide how a user signs in, so the call is repeated until it succeeds. */
const fetchVantorUnauthenticatedAppFlags = requestFlow(
  fetchUnauthenticatedAppFlags,
  'newestOnly',
  ({applicationSettings}) => exponentialBackoff(() => applicationSettings.retrieveUnauthFlags(), {timeout: 30_000}),
);

/** The returns to the app. While a phone sleeps, its timers stand still. */
const returns = new Observable<void>(subscriber =>
  onForegroundChange(inForeground => inForeground && subscriber.next()),
);

/** During a session, tells the store when a minute begins, and the present one when the app comes back. */
const followTimeFlow: AppEpic = action$ =>
  action$.pipe(
    filter(setSessionToken.match),
    switchMap(() =>
      defer(() => merge(timer(untilNextMinute()), returns)).pipe(
        take(1),
        map(() => minuteBegan(getMinute())),
        repeat(),
        takeUntil(fromEvent(currentScope(), 'abort')),
      ),
    ),
  );

export const applicationEpics = combineEpics(
  followTimeFlow,
  fetchCountryCodeFlow,
  fetchApplicationSettingsFlow,
  fetchVantorUnauthenticatedAppFlags,
);
