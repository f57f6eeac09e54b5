import {named, type ValueOf} from '../../core/named';

export const JoinOrgRequestStatus = named('PENDING', 'CANCELLED', 'APPROVED', 'REJECTED');
export type JoinOrgRequestStatus = ValueOf<typeof JoinOrgRequestStatus>;

export const ReferralRewardTypes = named('CURRENCY');
/** What the referred business has to do for the reward: sign up, have its first staff clock in, or pay. */
export const ReferralRewardTriggers = named('SIGNUP', 'ACTIVATION', 'CONVERSION');
export type ReferralRewardTrigger = ValueOf<typeof ReferralRewardTriggers>;
