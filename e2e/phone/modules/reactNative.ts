import type {Native} from '../native';
import {hears} from './hears';

const SIZE = {width: 390, height: 844, scale: 3, fontScale: 1};
const listens = hears('addListener', 'removeListeners');

interface Exception {
  isFatal: boolean;
  message: string;
  extraData: {rawStack?: string};
}

/** React Native's own modules, but for the network. */
export const createReactNative = ({system, enter, report}: Native) => ({
  PlatformConstants: {
    getConstants: () => ({
      reactNativeVersion: {major: 0, minor: 86, patch: 3},
      ...(system === 'android' ? {Version: 34, Release: '14'} : {osVersion: '18.1', interfaceIdiom: 'phone'}),
    }),
  },
  ExceptionsManager: {
    // this ends a release build
    reportException: ({isFatal, message, extraData}: Exception) => {
      if (isFatal) report(`A fatal error: ${extraData.rawStack ?? message}`);
    },
  },
  NativeMicrotasksCxx: {queueMicrotask: (callback: () => void) => queueMicrotask(() => enter(callback))},
  NativeDOMCxx: {
    ...hears('setNativeProps'),
    linkRootNode: () => ({}),
    measure: (_view: unknown, answer: (...values: number[]) => void) => answer(0, 0, SIZE.width, 50, 0, 0),
  },
  SourceCode: {getConstants: () => ({scriptURL: 'file:///main.jsbundle'})},
  DeviceInfo: {getConstants: () => ({isEdgeToEdge: true, Dimensions: {window: SIZE, screen: SIZE}})},
  I18nManager: {getConstants: () => ({isRTL: false, localeIdentifier: 'en_SG'})},
  AppState: {
    ...listens,
    ...hears('getCurrentAppState'),
    getConstants: () => ({initialAppState: 'active'}),
  },
  StatusBarManager: {
    ...hears('setColor', 'setHidden', 'setNetworkActivityIndicatorVisible', 'setStyle', 'setTranslucent'),
    getConstants: () => ({HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0}),
  },
  KeyboardObserver: listens,
  ModalManager: listens,
  DeviceEventManager: {},
  SoundManager: hears('playTouchSound'),
  DialogManagerAndroid: {},
  PermissionsAndroid: {},
  AccessibilityInfo: hears('announceForAccessibility'),
  AccessibilityManager: hears('announceForAccessibility'),
  ImageLoader: {},
  IntentAndroid: {getInitialURL: async () => null},
  LinkingManager: {...listens, canOpenURL: async () => false, getInitialURL: async () => null},
});
