import type {TFunction} from 'i18next';
import {dateTimeDisplay, momentLocal} from '@/core/dates';
import type {RedemptionHistory} from '@/model/redemption';
import type {EngagementRewardStatus, EngagementRewardType} from '@/model/reward';
import type {User} from '@/model/user';
import {getFullName} from '@/store/team/users';

const humanizedRewardTypeObject = {
  COUPON: 'Coupon',
  GIFT: 'Gift',
  OIL: 'Off In Lieu',
  OTHERS: 'Custom',
  VOUCHER: 'Voucher',
  CASH: 'Cash (Linked to Corvani)',
} as const satisfies Record<EngagementRewardType, string>;
const humanizeRewardStatusObject = {ACTIVE: 'Active', INACTIVE: 'Inactive'} as const;

/** Returns the label of a reward's type. It is empty for a type that only newer versions of the app know. */
export const humanizeRewardType = (type: EngagementRewardType, t: TFunction) =>
  t(humanizedRewardTypeObject[type] ?? '');
export const humanizeRewardStatus = (status: keyof typeof EngagementRewardStatus, t: TFunction) =>
  t(humanizeRewardStatusObject[status] ?? '');

/** Returns the remark on a step of a redemption. Without a remark it says who took the step, and when. */
export const generateApplicationHistoryRemark = (
  {remarks, createdAt, status}: Partial<RedemptionHistory>,
  author: Partial<User>,
  t: TFunction,
): string => {
  if (remarks) return remarks;
  const formattedDate = dateTimeDisplay(momentLocal(createdAt), ', ');
  const fullName = getFullName(author);
  switch (status) {
    case 'PENDING':
      return t('Request sent at {{formattedDate}}', {formattedDate});
    case 'CANCELLED':
      return t('Request cancelled, {{formattedDate}}', {formattedDate});
    case 'DECLINED':
      return t('Declined by {{fullName}}, {{formattedDate}}', {fullName, formattedDate});
    case 'APPROVED':
      return t('Approved by {{fullName}}, {{formattedDate}}', {fullName, formattedDate});
    case 'REFUNDED':
      return t('Refunded by {{fullName}}, {{formattedDate}}', {fullName, formattedDate});
    case 'FULFILLED':
      return t('Fulfilled by {{fullName}}, {{formattedDate}}', {fullName, formattedDate});
    default:
      return '';
  }
};
