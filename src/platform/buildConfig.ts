import {version} from '../../package.json';
import {localServiceUrl} from './services/localService';

/** The local service accepts any key. */
const localKey = localServiceUrl && '0'.repeat(32);

/** The settings of a build. They come from its environment, so that no key stands in the source. */
export const buildConfig = {
  VERSION: version,
  /** The address of the service's REST API, code name "Vantor", without a path and a trailing slash. */
  VANTOR_URL: process.env.EXPO_PUBLIC_VANTOR_URL ?? localServiceUrl,
  /** Product analytics are off without it. */
  SEGMENT_WRITE_KEY: process.env.EXPO_PUBLIC_SEGMENT_WRITE_KEY ?? localKey,
  /** Crash reports are off without it. */
  BUGSNAG_API_KEY: process.env.EXPO_PUBLIC_BUGSNAG_API_KEY ?? localKey,
  /** The project at the hosted translation service. Nothing reads it yet. */
  LOCIZE_PROJECT_ID: process.env.EXPO_PUBLIC_LOCIZE_PROJECT_ID ?? '',
  /** The name of this build's code in crash reports. In a build without one it is the text "undefined". */
  CODEPUSH_VERSION: process.env.EXPO_PUBLIC_CODEPUSH_VERSION ?? 'undefined',
  /** The origin of a public page ("trace") that tells the phone's country, and whether it is online. */
  TRACE_URL: process.env.EXPO_PUBLIC_TRACE_URL ?? localServiceUrl,
  /** Start page of the help centre, without a trailing slash. */
  HELP_URL: process.env.EXPO_PUBLIC_HELP_URL ?? `${localServiceUrl}/help`,
  /** The service's web application, without a trailing slash. */
  WEB_APP_URL: process.env.EXPO_PUBLIC_WEB_APP_URL ?? `${localServiceUrl}/web`,
  /** The service's public web site, without a trailing slash. */
  WEBSITE_URL: process.env.EXPO_PUBLIC_WEBSITE_URL ?? `${localServiceUrl}/web`,
  /** The hosted calendar service, to whose public feeds calendar apps subscribe; without a trailing slash. */
  CALENDAR_URL: process.env.EXPO_PUBLIC_CALENDAR_URL ?? localServiceUrl,
  /** Locks this build, so that its users must update. */
  IS_BRICKED: process.env.EXPO_PUBLIC_BRICK === 'true',
  /** Recommends a newer build at each start. */
  REMINDS_OF_UPDATE: process.env.EXPO_PUBLIC_REMINDER === 'true',
  /** The app's pages in the phones' stores. */
  APP_STORE_URL: process.env.EXPO_PUBLIC_APP_STORE_URL ?? `${localServiceUrl}/web/app-store`,
  PLAY_STORE_URL: process.env.EXPO_PUBLIC_PLAY_STORE_URL ?? `${localServiceUrl}/web/play-store`,
  /** The mailbox of the support team. */
  SUPPORT_EMAIL: process.env.EXPO_PUBLIC_SUPPORT_EMAIL ?? 'support@rostiva.example',
  /** Full phone numbers, separated by commas, that may sign in although no country has them. */
  TEST_PHONE_NUMBERS: process.env.EXPO_PUBLIC_TEST_PHONE_NUMBERS ?? '',
  /** The support chat's web messenger. */
  SUPPORT_CHAT_URL: process.env.EXPO_PUBLIC_SUPPORT_CHAT_URL ?? `${localServiceUrl}/support`,
  /** Without it Android shows the browser's map. */
  GOOGLE_MAPS_KEY: process.env.EXPO_PUBLIC_GOOGLE_MAPS_KEY ?? '',
  /** Where the browser's map gets its pictures of the streets, such as "https://tiles.example.com/{z}/{x}/{y}.png". */
  MAP_TILES_URL: process.env.EXPO_PUBLIC_MAP_TILES_URL ?? '',
  /** The hosted identity service, realtime database and file store. */
  FIREBASE: {
    apiKey: process.env.EXPO_PUBLIC_FIREBASE_API_KEY ?? localKey,
    projectId: process.env.EXPO_PUBLIC_FIREBASE_PROJECT_ID ?? 'rostiva',
    databaseURL: process.env.EXPO_PUBLIC_FIREBASE_DATABASE_URL ?? '',
    storageBucket: process.env.EXPO_PUBLIC_FIREBASE_STORAGE_BUCKET ?? 'rostiva',
  },
};

const DEV = 'development';
const PROD = 'production';
const environment = process.env.EXPO_PUBLIC_ENVIRONMENT ?? PROD;
/** Development builds send no crash reports. */
export const isDev = () => environment === DEV;
export const isProd = () => environment === PROD;
