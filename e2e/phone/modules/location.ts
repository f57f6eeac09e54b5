import type {Native} from '../native';
import {granted} from './permissions';

/** At the outlet "Esplanade". */
const POSITION = {
  coords: {latitude: 1.3048, longitude: 103.8318, accuracy: 5},
  timestamp: 0,
  mocked: false,
};

export const createLocation = ({system, emitFrom, later}: Native) => ({
  /** Android's own search, for phones without Google's services. */
  PositionFinder: system === 'android' ? {} : undefined,
  ExpoLocation: {
    getForegroundPermissionsAsync: granted,
    requestForegroundPermissionsAsync: granted,
    hasServicesEnabledAsync: async () => true,
    getCurrentPositionAsync: async () => POSITION,
    watchPositionImplAsync: async (watchId: number) =>
      void later(() => emitFrom('ExpoLocation', 'Expo.locationChanged', {watchId, location: POSITION})),
    removeWatchAsync: async () => undefined,
  },
});
