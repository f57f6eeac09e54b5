import {named, type ValueOf} from '@/core/named';

export const ReferralRewardTypes = named('CURRENCY');
/** What the new business has to do before the reward is due: sign up, have its first staff clock in, or pay. */
export const ReferralRewardTriggers = named('SIGNUP', 'ACTIVATION', 'CONVERSION');
export type ReferralRewardTrigger = ValueOf<typeof ReferralRewardTriggers>;

/** The reward for a user who has won another business for Rostiva. */
export interface ReferralReward {
  id: string;
  trigger: ReferralRewardTrigger;
  /** An amount of money. */
  value: number | string;
}
