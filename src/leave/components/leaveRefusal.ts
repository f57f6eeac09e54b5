import type {Moment} from 'moment';
import type {OrgMomenttz} from '@/core/dates';
import i18n from '@/core/i18n';
import type {DayTypeBreakdown} from '@/model/leave';
import type {DayOffAdjustmentBalance} from '@/model/leaveBalance';
import type {DayOffType} from '@/model/leaveType';
import {leftOf} from '@/store/leave/balances';
import {getTotalDayCount} from '@/store/leave/dayTypes';
import {
  findDateRefusal,
  findProbation,
  getIsAccrualAndNextPeriod,
  getJoinDay,
  getPeriodOfEntitlementCrossingOver,
  type Employment,
} from '@/store/leave/periods';

/** A leave application that is about to be sent. */
interface LeaveToSend {
  type: DayOffType;
  start: Moment;
  /** The end of the last day. */
  end: Moment;
  days: readonly DayTypeBreakdown[];
  /** The grant that the days are taken from, for a type whose days are granted one by one. */
  grant?: DayOffAdjustmentBalance;
  /** False for an application that the service has already, and that was changed. */
  isNew: boolean;
}

/** The person's employment, and how the organisation counts leave. */
interface LeaveContext {
  employment: Employment;
  /** Each leave period has a balance of its own. */
  isByPeriod: boolean;
  momenttz: OrgMomenttz;
}

/** Returns the modal that explains why this leave can't be applied for, or nothing when it can. */
export const findLeaveRefusal = (
  {type, start, end, days, grant, isNew}: LeaveToSend,
  {employment, isByPeriod, momenttz}: LeaveContext,
): {title: string; descriptionText: string; buttonText?: string} | undefined => {
  const holdUp = (descriptionText: string) => ({title: i18n.t('Hold up!'), descriptionText});

  if (isNew && grant && getTotalDayCount(days) > leftOf(grant))
    return {
      title: i18n.t('Exceeded Leave Days'),
      descriptionText: i18n.t(
        'The leave days you choose has exceeded the leave balance you have.\n\nCurrent Leave Balance: {{balance}} days',
        {balance: leftOf(grant)},
      ),
      buttonText: i18n.t('Ok'),
    };

  if (!isByPeriod && getIsAccrualAndNextPeriod(employment, type, start, end, momenttz))
    return {
      title: i18n.t('Unable to proceed'),
      descriptionText: i18n.t(
        'You are unable to apply this leave for next entitlement period due to your org’s leave settings.',
      ),
      buttonText: i18n.t('Dismiss'),
    };

  const probation = findProbation(employment, type, start, momenttz);
  if (probation) {
    const values = {...probation, dayOffNameAndShortForm: `${type.name} (${type.shortForm})`};
    return {
      title: i18n.t('You can apply for {{ dayOffNameAndShortForm }} from {{ probationPeriodEndDate }} only.', values),
      descriptionText: i18n.t(
        'You are required to complete a probation period of {{ probationPeriod }} months before you can apply for {{ dayOffNameAndShortForm }}.',
        values,
      ),
      buttonText: i18n.t('Okay, got it!'),
    };
  }

  const crossing = getPeriodOfEntitlementCrossingOver(employment, type, start, end, momenttz);
  if (crossing)
    return holdUp(
      i18n.t(
        'You can only apply for leave in the same entitlement period. Try splitting the leave application to {{startDate}} {{endOfCurrEntitlementPeriod}} and {{startOfNextEntitlementPeriod}} {{endDate}}.',
        crossing,
      ),
    );

  const dateRefusal = findDateRefusal(employment, type, start, end, momenttz);
  if (dateRefusal) return holdUp(i18n.t(dateRefusal));

  if (isNew && isByPeriod && getJoinDay(employment, momenttz)?.isAfter(start))
    return holdUp(i18n.t('You cannot apply for leave that starts before your start date begins.'));
  return undefined;
};
