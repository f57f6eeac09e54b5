import type {TFunction} from 'i18next';
import {dateTimeDisplay, momentLocal} from '@/core/dates';
import type {EngagementCoinHistory} from '@/model/coin';
import type {User} from '@/model/user';
import {getFullName} from '@/store/team/users';

/** Says why coins were added or taken. The odd quotation marks are those of the translation tables. */
export const getTransactionText = (
  {type, coinEffected, details}: EngagementCoinHistory,
  t: TFunction,
  changer: Partial<User>,
): string => {
  const rewardName = details ?? '';
  switch (type) {
    case 'MANUAL':
      return (coinEffected < 0 ? t('Manual Deduction by ') : t('Manual Addition by ')) + getFullName(changer);
    case 'TOP_UP':
      return 'Manual Addition by Rostiva';
    case 'DEDUCT':
      return 'Manual Deduction by Rostiva';
    case 'REWARD_REQUEST_CREATED':
      return t('Requested for “{{rewardName}}“.', {rewardName});
    case 'RFR_REDEEMED':
      return t('Requested for “{{rewardName}}“', {rewardName});
    case 'REWARD_REQUEST_CANCELLED':
      return t('Cancelled “{{rewardName}}” Redemption.', {rewardName});
    case 'REWARD_REQUEST_DECLINED':
      return t('Declined “{{rewardName}}” Redemption.', {rewardName});
    case 'REWARD_REQUEST_REFUNDED':
      return t('Refunded “{{rewardName}}” Redemption.', {rewardName});
    case 'RFR_REFUNDED':
      return t('Refunded for “{{rewardName}}“', {rewardName});
    case 'CHALLENGE':
      return t('Completed “{{challengeName}}“', {challengeName: details ?? ''});
    case 'REWARD_REDEMPTION':
      return t('Redeemed “{{rewardName}}“', {rewardName});
    default:
      return '';
  }
};

export const getDefaultRemarksText = (
  {type, remark, updatedAt}: EngagementCoinHistory,
  t: TFunction,
  changer: Partial<User>,
): string => {
  if (remark) return remark;
  const change = () => ({
    updatedBy: getFullName(changer),
    updatedAt: dateTimeDisplay(momentLocal(updatedAt), ' '),
  });
  switch (type) {
    case 'REWARD_REQUEST_CREATED':
      return t('Pending approval/decline.');
    case 'REWARD_REQUEST_CANCELLED':
      return t('Redemption is cancelled.');
    case 'REWARD_REQUEST_DECLINED':
      return t('Declined by {{updatedBy}}, \n{{updatedAt}}', change());
    case 'REWARD_REQUEST_REFUNDED':
      return t('Refunded by {{updatedBy}}, \n{{updatedAt}}', change());
    default:
      return t('No Remarks');
  }
};

/** Returns a text such as "+50" or "-20". */
export const signedCoins = ({coinEffected}: EngagementCoinHistory) =>
  coinEffected < 0 ? String(coinEffected) : `+${coinEffected}`;
