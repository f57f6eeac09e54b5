import {getCalendars, getLocales} from 'expo-localization';
import 'intl-pluralrules'; // the phones' engine has none

/** The language tags that the phone prefers, best first. */
export const getDeviceLocales = () => getLocales().map(({languageTag}) => languageTag);

/** Such as "Asia/Singapore"; empty when the phone keeps it to itself. */
export const getDeviceTimeZone = () => getCalendars()[0]?.timeZone ?? '';
