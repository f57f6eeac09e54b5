/*
 * Answers with a fixed list of rewards, one for each trigger, which is the same for every caller
 * and cannot be changed.
 */
import type {ReferralReward} from '../../src/model/referralReward';
import type {Resource} from '../resource';

const rewards: readonly ReferralReward[] = [
  {id: 'signup', trigger: 'SIGNUP', value: 50},
  {id: 'activation', trigger: 'ACTIVATION', value: 20},
  {id: 'conversion', trigger: 'CONVERSION', value: 100},
];

/** What an invitation to another business brings. */
export const referral: Resource = {'GET /referral-rewards': () => rewards};
