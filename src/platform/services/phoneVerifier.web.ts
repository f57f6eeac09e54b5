import {RecaptchaVerifier, type ApplicationVerifier, type Auth} from 'firebase/auth';

/** Here the proof comes from the page itself. The local service asks for none. */
export const phoneVerifier = async (auth: Auth): Promise<ApplicationVerifier> => {
  const place = document.body.appendChild(document.createElement('div'));
  return new RecaptchaVerifier(auth, place, {size: 'invisible'});
};
