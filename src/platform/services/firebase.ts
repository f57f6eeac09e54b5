import {initializeApp} from 'firebase/app';
import {buildConfig} from '../buildConfig';
import {localServiceUrl} from './localService';

/** The client of the hosted services. The identity service, the realtime database and the file store share it. */
export const firebase = initializeApp({
  ...buildConfig.FIREBASE,
  databaseURL: buildConfig.FIREBASE.databaseURL || `${localServiceUrl}?ns=${buildConfig.FIREBASE.projectId}`,
});

/** The address of the local service, when that stands in for the hosted ones. */
export const localService = localServiceUrl ? new URL(localServiceUrl) : undefined;
