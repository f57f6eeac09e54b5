import {hears} from './hears';

/** The native parts of the analytics client. */
export const createAnalytics = () => ({
  Sovran: hears('addListener', 'getConstants', 'removeListeners'),
  AnalyticsReactNative: {getContextInfo: async () => ({appName: 'Rostiva'})},
});
