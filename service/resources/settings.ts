/*
 * Serves the settings of the caller and the flags and languages of the app. Reading and changing
 * settings both start at ownSettings, which refuses any id but the caller's own.
 */
import type {UserSettings} from '../../src/model/userSettings';
import {change, Refusal, type Call, type Resource} from '../resource';

/**
 * Answered in two shapes: as a list of titles and values with a token, and as this plain object
 * without one.
 */
const flags = {VANTOR_OTP_ENABLED: true, ZORVEL_PHONE_NUMBER_VALIDATION_ENABLED: true};

const ownSettings = ({demo, userId, parameters}: Pick<Call, 'demo' | 'userId' | 'parameters'>) => {
  const person = demo.people.get(userId);
  if (!person || parameters.id !== userId) throw new Refusal(403, 'These are somebody else’s settings');
  return person.settings;
};

const closestLanguage = ({demo, language}: Pick<Call, 'demo' | 'language'>) => {
  const codes = demo.languages.map(({code}) => code);
  const [base] = language.split('-');
  // If the codes were en and zh-CN, zh-TW would find no exact match and get zh-CN by its first
  // part, and fr would fall back to en.
  return codes.find(code => code === language) ?? codes.find(code => code.split('-')[0] === base) ?? 'en';
};

export const settings: Resource = {
  'GET /application/settings': () => Object.entries(flags).map(([title, value]) => ({title, value})),
  'GET /user/:id/settings': ownSettings,
  'PATCH /user/:id/settings': (call: Call<Partial<UserSettings>>) => {
    const own = change(ownSettings(call), call.body, 'languageCode', 'referralCode', 'enableMobileShakeInteraction');
    // what is asked for with null is found here
    if (call.body.referralCode === null) own.referralCode = `KOPI${call.userId.toUpperCase()}`;
    if (call.body.languageCode === null) own.languageCode = closestLanguage(call);
    return own;
  },
};

/** Answered without a token. */
export const publicSettings: Resource = {
  'GET /application/settings/unauth-flags': () => flags,
  'GET /languages': ({demo}) => demo.languages,
};
