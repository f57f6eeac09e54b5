import type {Persistence} from 'firebase/auth';

declare module 'firebase/auth' {
  /** Only the phone builds of the package have it, and its types leave it out. */
  export const getReactNativePersistence: (storage: unknown) => Persistence;
}
