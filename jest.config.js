// React Native's own fetch is Node's in a test, so that calls reach a real server.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';
// What a test does not start itself hears nothing of it.
process.env.EXPO_PUBLIC_BUGSNAG_API_KEY = '';
process.env.EXPO_PUBLIC_SEGMENT_WRITE_KEY = '';

// Beside what the preset lets through: packages that are published untranspiled.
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

/** The app's tests run on the phone that a page script can set, as the browser build does. */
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

/** Scenes in a real browser; scripts/test.mjs hands them a build. */
const scenes = {...node, displayName: 'scenes', testMatch: ['<rootDir>/e2e/**/*.test.ts']};

module.exports = {projects: [app, service, scenes], testTimeout: 30_000};
