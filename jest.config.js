// React Native's own fetch is Node's in a test, so that calls reach a real server.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';
// Tests send no crash reports and no analytics, unless they start them.
process.env.EXPO_PUBLIC_BUGSNAG_API_KEY = '';
process.env.EXPO_PUBLIC_SEGMENT_WRITE_KEY = '';

// The packages that are published untranspiled: those of the preset, and ours.
const untranspiled = [
  '(jest-)?react-native',
  '@react-native(-community)?',
  'expo(nent)?',
  '@expo(nent)?/.*',
  '@expo-google-fonts/.*',
  'react-navigation',
  '@react-navigation/.*',
  'react-redux',
  '@reduxjs/toolkit',
  'immer',
  'firebase',
  '@firebase',
  '@segment/.*',
  '@bugsnag/.*',
].join('|');

const {transform} = require('jest-expo/jest-preset');
const [transpiled] = Object.keys(transform).filter(pattern => pattern.includes('sx?'));

/** The app's unit tests. They run on the phone that the browser plays, as the browser build does. */
const app = {
  displayName: 'app',
  preset: 'jest-expo',
  testEnvironment: '<rootDir>/scripts/jestEnvironment.js',
  testMatch: ['<rootDir>/src/**/*.test.{ts,tsx}'],
  resolver: '<rootDir>/scripts/jestResolver.js',
  transform: {...transform, '\\.mjs$': transform[transpiled]},
  setupFiles: ['react-native-gesture-handler/jestSetup', '<rootDir>/scripts/jestSetup.ts'],
  setupFilesAfterEnv: ['<rootDir>/scripts/jestConsole.ts'],
  transformIgnorePatterns: [
    `/node_modules/(?!(.pnpm|${untranspiled}))`,
    '/node_modules/react-native-reanimated/plugin/',
  ],
};

const node = {
  testEnvironment: 'node',
  transform: {'\\.ts$': 'babel-jest'},
  moduleNameMapper: {'^@/(.*)$': '<rootDir>/src/$1'},
};

const service = {
  ...node,
  displayName: 'service',
  testMatch: ['<rootDir>/service/**/*.test.ts', '<rootDir>/scripts/**/*.test.ts'],
  setupFilesAfterEnv: ['<rootDir>/scripts/jestConsole.ts'],
};

/** The scenes in a real browser. scripts/test.mjs gives them an exported build. */
const scenes = {
  ...node,
  testEnvironment: app.testEnvironment,
  displayName: 'scenes',
  testMatch: ['<rootDir>/e2e/**/*.test.ts'],
};

// What a test waits for has shorter limits. This one ends a test that would never end, and no test on a slow machine.
module.exports = {projects: [app, service, scenes], testTimeout: 240_000};
