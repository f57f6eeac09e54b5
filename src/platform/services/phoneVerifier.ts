// Before the identity service sends a code to a phone number, it wants proof that a person asks for it. On phones that
// proof comes from a page in a web view, `PhoneVerifierView`.
import type {ApplicationVerifier, Auth} from 'firebase/auth';

type Ask = () => Promise<string>;
let ask: Ask = () => Promise.reject(new Error('The verifier is not on the screen'));

/** Called by the web view with the function that gets the proof. */
export const setPhoneVerifier = (verifier: Ask) => void (ask = verifier);

/** The client calls `_reset` after each use, though its types don't say so. */
export const phoneVerifier = async (_auth: Auth): Promise<ApplicationVerifier & {_reset(): void}> => ({
  type: 'recaptcha',
  verify: () => ask(),
  _reset: () => undefined,
});
