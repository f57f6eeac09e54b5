import {isAxiosError} from 'axios';
import {combineEpics} from 'redux-observable';
import {track} from '@/core/analytics';
import {notify} from '@/core/notify';
import {exponentialBackoff} from '@/core/retry';
import {requestFlow} from '@/store/requestFlow';
import {fetchApplicationSettings, fetchCountryCode, fetchLanguages, fetchUnauthenticatedAppFlags} from './actions';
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

export const applicationEpics = combineEpics(
  fetchCountryCodeFlow,
  fetchApplicationSettingsFlow,
  fetchVantorUnauthenticatedAppFlags,
);
