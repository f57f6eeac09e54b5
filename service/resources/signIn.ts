/*
 * Lets people sign in by a one-time code or an emailed link. Codes and links are recorded in the
 * shared state, and a correct code is answered with a custom token for the person's uid.
 */
import {randomUUID} from 'node:crypto';
import {findByPhone} from '../demo/staff';
import {Refusal, type Call, type Resource} from '../resource';
import {ONE_TIME_CODE} from '../state';
import {createCustomToken} from '../tokens';

/** One-time codes and sign-in links: answered without a token. */
export const signIn: Resource = {
  'POST /otp/request': ({state, demo, body}: Call<{phoneNumber: string}>) => {
    const person = findByPhone(demo, body.phoneNumber);
    if (!person) throw new Refusal(400, 'This phone number is not registered');
    // Records the number from the profile, not the way it was typed.
    state.sent.codes.push({phoneNumber: person.profile.phoneNumber, code: ONE_TIME_CODE});
  },
  'POST /otp/verify': ({demo, body}: Call<{phoneNumber: string; otp: string}>) => {
    const person = findByPhone(demo, body.phoneNumber);
    // An unknown number and a wrong code get the same answer.
    if (!person || body.otp !== ONE_TIME_CODE) throw new Refusal(400, 'Invalid OTP');
    return createCustomToken(person.profile.uid);
  },
  'POST /auth/email-link-authentication/send-email': ({state, demo, body}: Call<{email: string}>) => {
    // The comparison below is exact, so spaces and capitals are removed from the input first.
    const email = body.email.trim().toLowerCase();
    const person = [...demo.people.values()].find(({profile}) => profile.email === email);
    if (!person) throw new Refusal(404, 'This email is not registered');
    const code = randomUUID();
    // Ties the code in the link to the person it was made for.
    state.emailCodes.set(code, person.profile.uid);
    const link = `https://rostiva.example/?mode=signIn&apiKey=demo&oobCode=${code}`;
    state.sent.emails.push({to: email, link});
  },
};

export const signOut: Resource = {'POST /auth/logout': () => undefined};
