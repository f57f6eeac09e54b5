import {getLocales} from 'expo-localization';

/** The language tags that the phone prefers, best first. */
export const getDeviceLocales = () => getLocales().map(({languageTag}) => languageTag);
