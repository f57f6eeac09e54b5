import {createHash, randomFillSync, randomUUID} from 'node:crypto';
import {SharedObject} from '../expo';
import type {Native} from '../native';

const FRAME = {x: 0, y: 0, width: 390, height: 844};

/** What the phone knows of itself, of its language and of this build. */
export const createDevice = ({hasGoogle, language, onView}: Native) => {
  // the app draws nothing before it knows what the camera and the bar at the foot cover
  onView('RNCSafeAreaProvider', (_view, fire) =>
    fire('topInsetsChange', {insets: {top: 47, right: 0, bottom: 34, left: 0}, frame: FRAME}),
  );
  return {
    RNCSafeAreaContext: {getConstants: () => ({})},
    ExpoDevice: {
      brand: 'google',
      manufacturer: 'Google',
      modelName: 'Pixel 6',
      osName: 'Android',
      osVersion: '14',
      hasPlatformFeatureAsync: async () => hasGoogle,
    },
    ExpoLocalization: {
      getLocales: () => [{languageTag: language}],
      getCalendars: () => [{calendar: 'gregory', timeZone: 'Asia/Singapore', uses24hourClock: true, firstWeekday: 1}],
    },
    ExponentConstants: {manifest: JSON.stringify({name: 'Rostiva', slug: 'rostiva'})},
    ExpoApplication: {nativeApplicationVersion: '1.0.0', nativeBuildVersion: '1'},
    ExpoUpdates: {isEnabled: false, manifest: undefined, manifestString: undefined},
    ExpoSplashScreen: {preventAutoHideAsync: async () => true, hide: () => undefined},
    ExpoAsset: {downloadAsync: async (url: string) => url},
    ExpoFontLoader: {loadAsync: async () => null, getLoadedFonts: () => []},
    ExpoFontUtils: {},
    ExpoCrypto: {
      getRandomValues: (bytes: Uint8Array) => randomFillSync(bytes),
      randomUUID,
      digestStringAsync: async (algorithm: string, text: string) =>
        createHash(algorithm.replace('-', '')).update(text).digest('hex'),
    },
    ExpoCryptoAES: {EncryptionKey: SharedObject, SealedData: SharedObject},
  };
};
