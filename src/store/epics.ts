import {isAxiosError} from 'axios';
import {combineEpics} from 'redux-observable';
import {track} from '../core/analytics';
import {notify} from '../core/notify';
import {requestFlow} from '../core/requestFlow';
import {fetchCountryCode} from './app';
import {fetchApplicationSettings, fetchUnauthenticatedAppFlags} from './applicationSettings';
import {getCountryCodeFromCloudflare} from './endpoints/applicationSettings';

/** What analytics may know of an error. */
const trackable = (error: unknown) =>
  isAxiosError(error)
    ? {url: error.config?.url, method: error.config?.method, status: error.response?.status, message: error.message}
    : {};

export const fetchCountryCodeFlow = requestFlow(fetchCountryCode, 'newestOnly', async () => {
  try {
    return await getCountryCodeFromCloudflare();
  } catch (error) {
    notify(error);
    track('Country Detection Failure', {message: (error as Error).message, error: trackable(error)});
    throw error;
  }
});

export const fetchApplicationSettingsFlow = requestFlow(
  fetchApplicationSettings,
  'newestOnly',
  ({applicationSettings}) => applicationSettings.retrieve(),
);
export const fetchVantorUnauthenticatedAppFlags = requestFlow(
  fetchUnauthenticatedAppFlags,
  'newestOnly',
  ({applicationSettings}) => applicationSettings.retrieveUnauthFlags(),
);

export const applicationEpics = combineEpics(
  fetchCountryCodeFlow,
  fetchApplicationSettingsFlow,
  fetchVantorUnauthenticatedAppFlags,
);
