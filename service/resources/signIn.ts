import {Refusal, type Resource} from '../resource';
import {ONE_TIME_CODE} from '../state';
import {createCustomToken} from '../tokens';

const normal = (phoneNumber: unknown) => String(phoneNumber).replace(/[^+\d]/g, '');

/** One-time codes: answered without a token. */
export const signIn: Resource = {
  'POST /otp/request': ({state, demo, body}) => {
    const phoneNumber = normal(body.phoneNumber);
    if (![...demo.people.values()].some(person => person.phoneNumber === phoneNumber)) {
      throw new Refusal(400, 'This phone number is not registered');
    }
    state.sent.codes.push({phoneNumber, code: ONE_TIME_CODE});
    return {};
  },
  'POST /otp/verify': ({demo, body}) => {
    const person = [...demo.people.values()].find(({phoneNumber}) => phoneNumber === normal(body.phoneNumber));
    if (!person || body.otp !== ONE_TIME_CODE) throw new Refusal(400, 'Invalid OTP');
    return createCustomToken(person.uid);
  },
};

export const signOut: Resource = {'POST /auth/logout': () => ({})};
