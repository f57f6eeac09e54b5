/*
 * Answers calls whose replies are constants, in one table for calls with a token and one for calls
 * without. Both give out the same flags, but in different shapes: a list of title and value pairs
 * for the former, a plain object for the latter.
 */
import type {Language} from '@/model/language';
import type {ReferralReward} from '@/model/referralReward';
import type {Resource} from '../resource';

// The app reads all this, and nobody changes it.

const flags = {VANTOR_OTP_ENABLED: true, ZORVEL_PHONE_NUMBER_VALIDATION_ENABLED: true};

/**
 * Each text is split at its first space, so 'id Bahasa Indonesia' gives the code 'id' and the name
 * 'Bahasa Indonesia'. The order is the position in this list, here 1.
 */
export const languages: readonly Language[] = [
  'en English',
  'id Bahasa Indonesia',
  'fr Français',
  'ms Bahasa Melayu',
  'th ไทย',
  'vi Tiếng Việt',
  'ja-JP 日本語',
  'ko-KR 한국어',
  'zh-Hans 简体中文',
  'zh-TW 繁體中文',
].map((text, order) => ({code: text.split(' ')[0] ?? '', name: text.slice(text.indexOf(' ') + 1), order}));

/** The money that an invitation to another business brings. */
const referralRewards: readonly ReferralReward[] = [
  {id: 'signup', trigger: 'SIGNUP', value: 50},
  {id: 'activation', trigger: 'ACTIVATION', value: 20},
  {id: 'conversion', trigger: 'CONVERSION', value: 100},
];

export const fixedReplies: Resource = {
  'GET /application/settings': () => Object.entries(flags).map(([title, value]) => ({title, value})),
  'GET /referral-rewards': () => referralRewards,
  'GET /v2/special-rate-dates': () => ({
    weekends: [{id: 'sunday', day: 'Sun', SectionWeekends: [{sectionId: 'orchard'}]}],
    events: [],
  }),
};

/** Answered without a token. */
export const publicReplies: Resource = {
  'GET /application/settings/unauth-flags': () => flags,
  'GET /languages': () => languages,
};
