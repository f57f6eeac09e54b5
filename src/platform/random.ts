import {getRandomValues, randomUUID} from 'expo-crypto';

// Phones have no `crypto` of their own, and some libraries stop the app without it.
globalThis.crypto ??= {getRandomValues} as Crypto;

/** A random version-4 UUID in lower case. */
export const generateUuid = () => randomUUID().toLowerCase();
