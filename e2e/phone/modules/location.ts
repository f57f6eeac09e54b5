import type {Native} from '../native';
import {granted} from './permissions';

/** At the outlet "Esplanade". */
const POSITION = {latitude: 1.3048, longitude: 103.8318, accuracy: 5, mocked: false};

/** The first search of an iPhone fails, as it does without network. */
const isLost = (system: Native['system'], watchId: number) => system === 'ios' && watchId === 1;

export const createLocation = ({system, hasGoogle, emitFrom, later}: Native) => ({
  ExpoLocation: {
    getForegroundPermissionsAsync: granted,
    requestForegroundPermissionsAsync: granted,
    hasServicesEnabledAsync: async () => true,
    /** Without Google's services it says that it watches, and no position ever comes. */
    watchPositionImplAsync: async (watchId: number) => {
      const location = {coords: POSITION, timestamp: 0};
      if (isLost(system, watchId)) {
        later(() =>
          emitFrom('ExpoLocation', 'Expo.locationError', {watchId, reason: 'Cannot obtain current location'}),
        );
      } else if (hasGoogle) {
        later(() => emitFrom('ExpoLocation', 'Expo.locationChanged', {watchId, location}));
      }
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
