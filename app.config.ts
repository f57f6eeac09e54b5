import type {ExpoConfig} from 'expo/config';

const {
  EXPO_PUBLIC_FIREBASE_PROJECT_ID: project,
  EXPO_PUBLIC_UPDATES_URL: updatesUrl,
  EXPO_PUBLIC_GOOGLE_MAPS_KEY: mapsKey,
  UPDATES_CERTIFICATE: certificate,
  GOOGLE_SERVICES_FILE: googleServicesFile,
} = process.env;

/** Where the links in sign-in e-mails point. The phone hands them to the app. */
const linkHost = project && `${project}.firebaseapp.com`;

const cameraPermission = 'Rostiva needs your camera to clock you in by photo or QR code and to attach photos.';

const android = (...names: string[]) => names.map(name => `android.permission.${name}`);

/** A library would write a number on the app's icon and asks every maker of launchers for it. The app shows none. */
const badges = [
  'android.permission.READ_APP_BADGE',
  'com.anddoes.launcher.permission.UPDATE_COUNT',
  'com.htc.launcher.permission.READ_SETTINGS',
  'com.htc.launcher.permission.UPDATE_SHORTCUT',
  'com.huawei.android.launcher.permission.CHANGE_BADGE',
  'com.huawei.android.launcher.permission.READ_SETTINGS',
  'com.huawei.android.launcher.permission.WRITE_SETTINGS',
  'com.majeur.launcher.permission.UPDATE_BADGE',
  'com.oppo.launcher.permission.READ_SETTINGS',
  'com.oppo.launcher.permission.WRITE_SETTINGS',
  'com.sec.android.provider.badge.permission.READ',
  'com.sec.android.provider.badge.permission.WRITE',
  'com.sonyericsson.home.permission.BROADCAST_BADGE',
  'com.sonymobile.home.permission.PROVIDER_INSERT_BADGE',
  'me.everything.badger.permission.BADGE_COUNT_READ',
  'me.everything.badger.permission.BADGE_COUNT_WRITE',
];

const config: ExpoConfig = {
  name: 'Rostiva',
  slug: 'rostiva',
  // the stores' version; package.json has that of the app's logic, which an update brings along
  version: '1.0.0',
  scheme: 'rostiva',
  orientation: 'portrait',
  icon: './assets/icon.png',
  // an update reaches the builds with the same native parts, and runs only with the right signature
  runtimeVersion: {policy: 'fingerprint'},
  updates:
    updatesUrl && certificate
      ? {
          url: updatesUrl,
          checkAutomatically: 'NEVER', // the app says when
          codeSigningCertificate: certificate,
          codeSigningMetadata: {keyid: 'main', alg: 'rsa-v1_5-sha256'},
        }
      : {enabled: false},
  android: {
    package: 'com.rostiva.app',
    // who is signed in stays on this phone
    allowBackup: false,
    adaptiveIcon: {
      foregroundImage: './assets/adaptive-icon.png',
      monochromeImage: './assets/monochrome-icon.png',
      backgroundColor: '#50D9CD',
    },
    ...(googleServicesFile && {googleServicesFile}),
    ...(mapsKey && {config: {googleMaps: {apiKey: mapsKey}}}),
    ...(linkHost && {
      intentFilters: [
        {
          action: 'VIEW',
          autoVerify: true,
          category: ['BROWSABLE', 'DEFAULT'],
          data: [{scheme: 'https', host: linkHost, pathPrefix: '/__/auth/links'}],
        },
      ],
    }),
    permissions: android(
      'INTERNET',
      'ACCESS_NETWORK_STATE',
      'ACCESS_WIFI_STATE',
      'CHANGE_WIFI_STATE',
      'ACCESS_FINE_LOCATION',
      'ACCESS_COARSE_LOCATION',
      'CAMERA',
      'READ_CONTACTS',
      'POST_NOTIFICATIONS',
    ),
    // what the project's template and libraries add, and no screen needs
    blockedPermissions: android(
      'READ_EXTERNAL_STORAGE',
      'RECEIVE_BOOT_COMPLETED',
      'RECORD_AUDIO',
      'SYSTEM_ALERT_WINDOW',
      'VIBRATE',
      'WRITE_CONTACTS',
    ).concat(badges),
  },
  ios: {
    bundleIdentifier: 'com.rostiva.app',
    userInterfaceStyle: 'light',
    entitlements: {'com.apple.developer.networking.wifi-info': true},
    ...(linkHost && {associatedDomains: [`applinks:${linkHost}`]}),
  },
  web: {bundler: 'metro', output: 'single', favicon: './assets/favicon.png'},
  experiments: {inlineModules: {watchedDirectories: ['src/platform']}},
  plugins: [
    ['expo-splash-screen', {image: './assets/splash.png', imageWidth: 160, backgroundColor: '#50D9CD'}],
    ['expo-camera', {cameraPermission, microphonePermission: false, recordAudioAndroid: false}],
    [
      'expo-image-picker',
      {
        cameraPermission,
        photosPermission: 'Rostiva needs your photos to attach those that you choose.',
        microphonePermission: false,
      },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission: 'Rostiva needs access to your location to help you clock in.',
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        motionUsagePermission: false,
      },
    ],
    ['expo-contacts', {contactsPermission: 'Rostiva needs access to your contact book to add staff from it.'}],
    'expo-notifications',
    './plugins/nativeProject',
  ],
};

export default config;
