import type {UserSettings} from '../../src/store/entities/userSettings';
import {change, Refusal, type Call, type Resource} from '../resource';

const flags = {VANTOR_OTP_ENABLED: true, ZORVEL_PHONE_NUMBER_VALIDATION_ENABLED: true};

const ownSettings = ({demo, userId, parameters}: Pick<Call, 'demo' | 'userId' | 'parameters'>) => {
  const person = demo.people.get(userId);
  if (!person || parameters.id !== userId) throw new Refusal(403, 'These are somebody else’s settings');
  return person.settings;
};

export const settings: Resource = {
  'GET /application/settings': () => Object.entries(flags).map(([title, value]) => ({title, value})),
  'GET /user/:id/settings': ownSettings,
  'PATCH /user/:id/settings': (call: Call<Partial<UserSettings>>) => {
    const own = change(ownSettings(call), call.body, 'languageCode', 'referralCode', 'enableMobileShakeInteraction');
    // a code that is asked for with null is made here
    if (call.body.referralCode === null) own.referralCode = `KOPI${call.userId.toUpperCase()}`;
    return own;
  },
};

/** Answered without a token. */
export const publicSettings: Resource = {
  'GET /application/settings/unauth-flags': () => flags,
  'GET /languages': ({demo}) => demo.languages,
};
