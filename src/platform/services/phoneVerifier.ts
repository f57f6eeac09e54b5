import type {ApplicationVerifier, Auth} from 'firebase/auth';

type Ask = () => Promise<string>;
let ask: Ask = () => Promise.reject(new Error('The verifier is not on the screen'));

/** The verifier's page runs in a web view, which hands itself over while it is on the screen. */
export const setPhoneVerifier = (verifier: Ask) => void (ask = verifier);

/** The client clears its verifier after each use, which its types leave out. */
export const phoneVerifier = async (_auth: Auth): Promise<ApplicationVerifier & {_reset(): void}> => ({
  type: 'recaptcha',
  verify: () => ask(),
  _reset: () => undefined,
});
