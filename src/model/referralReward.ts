import {named, type ValueOf} from '@/core/named';

export const ReferralRewardTypes = named('CURRENCY');
/** What the referred business has to do for the reward: sign up, have its first staff clock in, or pay. */
export const ReferralRewardTriggers = named('SIGNUP', 'ACTIVATION', 'CONVERSION');
export type ReferralRewardTrigger = ValueOf<typeof ReferralRewardTriggers>;

/** What somebody gets once a business that was referred has come so far. */
export interface ReferralReward {
  id: string;
  trigger: ReferralRewardTrigger;
  value: number | string;
}
