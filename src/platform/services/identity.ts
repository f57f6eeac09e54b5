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

/** What the hosted identity service knows about a signed-in person. */
export type IdentityUser = Pick<User, 'uid'> & {metadata?: {creationTime?: string}};

const auth = initializeAuth(firebase, {persistence: authPersistence});
if (localService) {
  connectAuthEmulator(auth, localService.origin, {disableWarnings: true});
  auth.settings.appVerificationDisabledForTesting = true;
}

export const identity = {
  /** Returns who is signed in. Right after a start it waits until that is known. */
  getUser: async (): Promise<IdentityUser | null> => {
    await auth.authStateReady();
    return auth.currentUser;
  },
  getCurrentUid: () => auth.currentUser?.uid ?? null,
  /** Returns the ID token that the phone holds. What it says of the user's place in an organisation may be out of date. */
  getHeldToken: async () => auth.currentUser?.getIdToken(),
  /** Returns a freshly issued ID token, or nothing when nobody is signed in. */
  renewToken: async () => {
    await auth.authStateReady();
    return auth.currentUser?.getIdToken(true);
  },
  signInWithCustomToken: (token: string) => signIn(auth, token),
  /** Sends a one-time code to the number. Returns `confirm`, which signs in with that code. */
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
