import {isAxiosError} from 'axios';
import {combineEpics} from 'redux-observable';
import {
  defer,
  filter,
  fromEvent,
  fromEventPattern,
  map,
  merge,
  repeat,
  startWith,
  switchMap,
  takeUntil,
  timer,
} from 'rxjs';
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

/** During a session, tells the store which minute it is. */
const followTimeFlow: AppEpic = action$ => {
  const minutes = action$.pipe(
    filter(setSessionToken.match),
    switchMap(() =>
      defer(() => timer(untilNextMinute())).pipe(
        repeat(),
        startWith(undefined),
        takeUntil(fromEvent(currentScope(), 'abort')),
      ),
    ),
  );
  // timers rest while the phone sleeps. This listener is older than any screen's, so their loads know the time
  const returns = fromEventPattern<boolean>(onForegroundChange, (_listener, stop: () => void) => stop());
  return merge(minutes, returns).pipe(map(() => minuteBegan(getMinute())));
};

export const applicationEpics = combineEpics(
  followTimeFlow,
  fetchCountryCodeFlow,
  fetchApplicationSettingsFlow,
  fetchVantorUnauthenticatedAppFlags,
);
