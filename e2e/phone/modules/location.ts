import type {Native} from '../native';
import {granted} from './permissions';

/** At the outlet "Esplanade". */
const POSITION = {latitude: 1.3048, longitude: 103.8318, accuracy: 5, mocked: false};

export const createLocation = ({system, hasGoogle, emitFrom, later}: Native) => ({
  ExpoLocation: {
    getForegroundPermissionsAsync: granted,
    requestForegroundPermissionsAsync: granted,
    hasServicesEnabledAsync: async () => true,
    /** Without Google's services it says that it watches, and no position ever comes. */
    watchPositionImplAsync: async (watchId: number) => {
      const location = {coords: POSITION, timestamp: 0};
      if (hasGoogle) later(() => emitFrom('ExpoLocation', 'Expo.locationChanged', {watchId, location}));
    },
    removeWatchAsync: async () => undefined,
  },
  PositionFinder:
    system === 'android'
      ? {
          start: async () => {
            later(() => emitFrom('PositionFinder', 'position', POSITION));
            return null;
          },
          stop: async () => undefined,
        }
      : undefined,
  RNMapsAirModule: {},
});
