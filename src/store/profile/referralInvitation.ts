import {Countries} from '@/model/countries';
import type {ReferralReward} from '@/model/referralReward';
import {buildConfig} from '@/platform/buildConfig';

const singapore = {currency: 'S$', page: '/referrals-sg'};
/** The countries in which the programme has its own currency and page. */
const regions: Partial<Record<string, typeof singapore>> = {
  [Countries.Malaysia]: {currency: 'RM', page: '/referrals-my'},
  [Countries.Indonesia]: {currency: 'Rp', page: '/referrals-id'},
};
const regionOf = (country = '') => regions[country] ?? singapore;

export const getCurrencyByCountryCode = (country?: string) => regionOf(country).currency;
const getLandingPageUrl = (country?: string) => buildConfig.WEBSITE_URL + regionOf(country).page;

/** For example "S$50". Empty while the reward is not known. */
export const getReferralPromotionDescriptionString = (reward: ReferralReward | undefined, currency: string) =>
  reward ? `${currency}${reward.value}` : '';

/** The text that the user shares. It is English in every language of the app. */
export const getInvitation = (referralCode: string, reward?: ReferralReward, country?: string) => {
  const value = getReferralPromotionDescriptionString(reward, getCurrencyByCountryCode(country));
  const offer = value && ` to get ${value} off any paid plan`;
  const link = `${getLandingPageUrl(country)}/?utm_source=zorvel&utm_medium=referrals&utm_campaign=refer-a-friend&utm_referral_promo_code=${referralCode}`;
  return `Join me in saving time and costs on scheduling and timesheets with Rostiva for free! Sign up using this link${offer}: ${link}`;
};
