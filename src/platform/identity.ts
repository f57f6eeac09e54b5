import {
  connectAuthEmulator,
  initializeAuth,
  isSignInWithEmailLink,
  signInWithCustomToken as signIn,
  signInWithEmailLink,
  signOut,
  type User,
} from 'firebase/auth';
import {authPersistence} from './authPersistence';
import {firebase, localService} from './firebase';

/** A signed-in person, as far as the hosted identity service knows one. */
export type IdentityUser = Pick<User, 'uid'> & {metadata?: {creationTime?: string}};

const auth = initializeAuth(firebase, {persistence: authPersistence});
if (localService) {
  connectAuthEmulator(auth, localService.origin, {disableWarnings: true});
  auth.settings.appVerificationDisabledForTesting = true;
}

export const identity = {
  /** Waits until the service has said who is signed in. */
  getUser: async (): Promise<IdentityUser | null> => {
    await auth.authStateReady();
    return auth.currentUser;
  },
  getCurrentUid: () => auth.currentUser?.uid ?? null,
  /** A freshly issued ID token; nothing when nobody is signed in. */
  renewToken: async () => {
    await auth.authStateReady();
    return auth.currentUser?.getIdToken(true);
  },
  signInWithCustomToken: (token: string) => signIn(auth, token),
  isEmailLink: (link: string) => isSignInWithEmailLink(auth, link),
  signInWithEmailLink: (email: string, link: string) => signInWithEmailLink(auth, email, link),
  signOut: () => signOut(auth),
  /** Reports who is signed in, at once and at each change. */
  onUserChange: (listener: (user: IdentityUser | null) => void) => auth.onAuthStateChanged(listener),
};
