import {
  connectAuthEmulator,
  initializeAuth,
  isSignInWithEmailLink,
  PhoneAuthProvider,
  signInWithCredential,
  signInWithCustomToken as signIn,
  signInWithEmailAndPassword,
  signInWithEmailLink,
  signOut,
  type User,
} from 'firebase/auth';
import {authPersistence} from './authPersistence';
import {firebase, localService} from './firebase';
import {phoneVerifier} from './phoneVerifier';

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
  /** Sends a code to the number; what comes back takes the code and signs in. */
  signInWithPhoneNumber: async (phoneNumber: string) => {
    const sent = await new PhoneAuthProvider(auth).verifyPhoneNumber(phoneNumber, await phoneVerifier(auth));
    return {confirm: (code: string) => signInWithCredential(auth, PhoneAuthProvider.credential(sent, code))};
  },
  isEmailLink: (link: string) => isSignInWithEmailLink(auth, link),
  signInWithEmailLink: (email: string, link: string) => signInWithEmailLink(auth, email, link),
  signInWithPassword: (email: string, password: string) => signInWithEmailAndPassword(auth, email, password),
  signOut: () => signOut(auth),
  /** Reports who is signed in, at once and at each change. */
  onUserChange: (listener: (user: IdentityUser | null) => void) => auth.onAuthStateChanged(listener),
};
