import {RecaptchaVerifier, type ApplicationVerifier, type Auth} from 'firebase/auth';

/** Proves to the identity service that a person asks for the code. The local service believes it anyway. */
export const phoneVerifier = async (auth: Auth): Promise<ApplicationVerifier> => {
  const place = document.body.appendChild(document.createElement('div'));
  return new RecaptchaVerifier(auth, place, {size: 'invisible'});
};
