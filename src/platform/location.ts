import {requireOptionalNativeModule, type NativeModule} from 'expo';
import * as Location from 'expo-location';
import {hasGoogleServices} from './device';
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

const errorOf = ({code = '', message: report}: {code?: string; message: string}) => {
  // users read the message. Expo puts the name of the failed function before it
  const message = report.replace(/^.*→ Caused by: /s, '');
  const {PERMISSION_DENIED, SETTINGS_NOT_SATISFIED, POSITION_UNAVAILABLE} = PositionErrorCode;
  if (/UNAUTHORIZED|PERMISSION/.test(code)) return new PositionError(PERMISSION_DENIED, message);
  if (/SETTINGS|SERVICES_DISABLED/.test(code)) return new PositionError(SETTINGS_NOT_SATISFIED, message);
  return new PositionError(POSITION_UNAVAILABLE, message);
};

/** Whether location is switched on in the phone's settings, for any app at all. */
export const isLocationOn = () => Location.hasServicesEnabledAsync();

declare class PositionFinder extends NativeModule<{position: (position: Position) => void}> {
  /** Returns the position that is known already. */
  start(): Promise<Position | null>;
  stop(): Promise<void>;
}

/** Android's own search. `expo-location` waits for Google's services, for ever where there are none. */
const finder = requireOptionalNativeModule<PositionFinder>('PositionFinder');

const watchByFinder = async (native: PositionFinder, listener: (position: Position) => void) => {
  const known = await native.start();
  const subscription = native.addListener('position', listener);
  if (known) listener(known);
  return {
    remove: () => {
      subscription.remove();
      void native.stop();
    },
  };
};

/** How long a search that the phone has given up rests before it begins anew, in milliseconds. */
const PAUSE = 1000;

/** Reports every position of the phone. Returns a function that ends this. */
export const watchPosition = (listener: (position: Position) => void, onError: (error: PositionError) => void) => {
  let stopped = false;
  const fail = (error: {code?: string; message: string}) => {
    if (!stopped) onError(errorOf(error));
  };
  const report = (position: Position) => {
    if (!stopped) listener(position);
  };
  const start = async () => {
    await Location.requestForegroundPermissionsAsync();
    if (finder && !(await hasGoogleServices())) return watchByFinder(finder, report);
    return Location.watchPositionAsync(
      {accuracy: Location.Accuracy.BestForNavigation, distanceInterval: 0, timeInterval: 100},
      location => report(positionOf(location)),
      message => void goOn(message),
    );
  };
  let watch: ReturnType<typeof start>;
  const begin = () => {
    watch = start();
    watch.catch(fail);
  };
  const end = () =>
    watch.then(
      subscription => subscription.remove(),
      () => undefined,
    );
  /** iPhones give up when they are without network for a moment. */
  const goOn = async (message: string) => {
    if (!(await isLocationOn())) return fail({code: 'SERVICES_DISABLED', message});
    setTimeout(() => {
      if (stopped) return;
      void end();
      begin();
    }, PAUSE);
  };

  begin();
  return () => {
    stopped = true;
    void end();
  };
};
