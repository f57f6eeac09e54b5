import type {Native} from '../native';
import {granted} from './permissions';

/** At the outlet "Esplanade". */
const POSITION = {latitude: 1.3048, longitude: 103.8318, accuracy: 5, mocked: false};

/** What Android says when location is switched off. */
const OFF = Object.assign(
  new Error(
    "Call to function 'ExpoLocation.watchPositionImplAsync' has been rejected.\n→ Caused by: Unsatisfied settings",
  ),
  {code: 'ERR_LOCATION_SETTINGS_UNSATISFIED'},
);

/** The first search of an iPhone fails, as it does without network. */
const isLost = (system: Native['system'], watchId: number) => system === 'ios' && watchId === 1;

export const createLocation = ({system, hasGoogle, isLocationOn, emitFrom, later}: Native) => ({
  ExpoLocation: {
    getForegroundPermissionsAsync: granted,
    requestForegroundPermissionsAsync: granted,
    hasServicesEnabledAsync: async () => isLocationOn,
    /** Without Google's services it says that it watches, and no position ever comes. */
    watchPositionImplAsync: async (watchId: number) => {
      if (!isLocationOn) throw OFF;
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
