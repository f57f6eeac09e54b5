import {initializeApp} from 'firebase/app';
import {buildConfig} from '../buildConfig';
import {localServiceUrl} from './localService';

/** The hosted services' client, which identity, realtime database and file store share. */
export const firebase = initializeApp({
  ...buildConfig.FIREBASE,
  databaseURL: buildConfig.FIREBASE.databaseURL || `${localServiceUrl}?ns=${buildConfig.FIREBASE.projectId}`,
});

/** Host and port of the local service, when that stands in for the hosted ones. */
export const localService = localServiceUrl ? new URL(localServiceUrl) : undefined;
