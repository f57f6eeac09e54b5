/** `expo-localization` would ask `Intl` about each language, and wake it before the first screen. */
export const getDeviceLocales = () => [...navigator.languages];

export const getDeviceTimeZone = () => Intl.DateTimeFormat().resolvedOptions().timeZone;
