import * as Location from 'expo-location';
import {PositionError, PositionErrorCode} from './positionError';

export interface Position {
  latitude: number;
  longitude: number;
  /** In metres. */
  accuracy: number | null;
  /** Another app has set a false position. */
  mocked: boolean;
}

const positionOf = ({coords, mocked = false}: Location.LocationObject): Position => ({
  latitude: coords.latitude,
  longitude: coords.longitude,
  accuracy: coords.accuracy,
  mocked,
});

const errorOf = ({code = '', message}: {code?: string; message: string}) => {
  const {PERMISSION_DENIED, SETTINGS_NOT_SATISFIED, POSITION_UNAVAILABLE} = PositionErrorCode;
  if (/UNAUTHORIZED|PERMISSION/.test(code)) return new PositionError(PERMISSION_DENIED, message);
  if (/SETTINGS|SERVICES_DISABLED/.test(code)) return new PositionError(SETTINGS_NOT_SATISFIED, message);
  return new PositionError(POSITION_UNAVAILABLE, message);
};

/** Whether location is switched on in the phone's settings, for any app at all. */
export const isLocationOn = () => Location.hasServicesEnabledAsync();

/** Returns the phone's position. Asks the user for the permission first. Fails with a `PositionError`. */
export const getPosition = async () => {
  try {
    await Location.requestForegroundPermissionsAsync();
    return positionOf(await Location.getCurrentPositionAsync({accuracy: Location.Accuracy.BestForNavigation}));
  } catch (error) {
    throw errorOf(error as Error);
  }
};

/** Reports every position of the phone. Returns a function that ends this. */
export const watchPosition = (listener: (position: Position) => void, onError: (error: PositionError) => void) => {
  let stopped = false;
  const fail = (error: {message: string}) => {
    if (!stopped) onError(errorOf(error));
  };
  const start = async () => {
    await Location.requestForegroundPermissionsAsync();
    return Location.watchPositionAsync(
      {accuracy: Location.Accuracy.BestForNavigation, distanceInterval: 0, timeInterval: 100},
      location => {
        if (!stopped) listener(positionOf(location));
      },
      message => fail({message}),
    );
  };
  const watch = start();
  watch.catch(fail);
  return () => {
    stopped = true;
    watch.then(
      subscription => subscription.remove(),
      () => undefined,
    );
  };
};
