import type {Moment} from 'moment';
import {dateMonthYearDisplay, type OrgMomenttz} from '@/core/dates';
import type {Records} from '@/core/entitySlice';
import i18n from '@/core/i18n';
import type {DayOffBalanceSummary} from '@/model/leaveBalance';
import {EntitlementPeriod, NONE_LEAVE_TYPE, type DayOffType} from '@/model/leaveType';
import {balanceOf, isDayOffInLieuAdjustmentItem, sumDayOffBalance} from '@/store/leave/balances';
import * as periods from '@/store/leave/periods';
import type {PickerItem} from '../pickers/BasePickerField';

interface LeaveRange {
  employment: periods.Employment;
  start: Moment;
  end: Moment;
  momenttz: OrgMomenttz;
}
interface Settings {
  /** Each leave period has a balance of its own. */
  isByPeriod: boolean;
  isNegativeBalanceRefused: boolean;
  /** A manager assigns the leave. Otherwise the person applies for it. */
  isAssigning: boolean;
}

/** Returns why leave can't lie on these dates, when the person isn't employed on them. */
const findEmploymentRefusal = (type: DayOffType, {employment, start, end, momenttz}: LeaveRange) => {
  const joined = periods.getJoinDay(employment, momenttz);
  if (joined) {
    const isYearly =
      type.entitlementPeriod === EntitlementPeriod.ANNUAL || type.entitlementPeriod === EntitlementPeriod.ANNIVERSARY;
    const firstPeriodEnd = periods.getEndOfEntitlementPeriod(employment, type, joined, momenttz);
    // somebody who hasn't started yet can plan their first period only
    const isTooEarly = joined.isAfter(momenttz()) && isYearly && !start.isBefore(firstPeriodEnd);
    if (start.isBefore(joined) || isTooEarly) return 'Staff cannot be assigned to leave before their start date';
  }
  if (employment.resignDate && end.isAfter(momenttz(employment.resignDate), 'day'))
    return 'Staff cannot be assigned to leave after their contract end date';
  return undefined;
};

/** Returns the days that are left when the leave starts; null for no limit. Some of them may expire. */
const findBalance = (
  type: DayOffType,
  entry: DayOffBalanceSummary[string],
  {employment, start, momenttz}: LeaveRange,
) => {
  const {rolloverBalance, entitlementBalance, expiryDate} = balanceOf(entry);
  const expiry = expiryDate ? momenttz(expiryDate) : periods.getRolloverExpiry(employment, type, start, momenttz);
  const lastUsable = expiry?.clone().subtract(1, 'day');
  if (lastUsable && start.isAfter(lastUsable)) return {balance: entitlementBalance ?? null};
  return {
    balance: sumDayOffBalance(rolloverBalance, entitlementBalance),
    expiring:
      rolloverBalance && lastUsable ? {rolloverBalance, lastUsableDate: dateMonthYearDisplay(lastUsable)} : undefined,
  };
};

const itemOnDates = (
  type: DayOffType,
  entry: DayOffBalanceSummary[string],
  range: LeaveRange,
  {isByPeriod, isNegativeBalanceRefused}: Settings,
): PickerItem => {
  const {employment, start, end, momenttz} = range;
  const {name} = type;
  const unavailable = (feedback?: string): PickerItem => ({
    label: isByPeriod ? i18n.t('{{name}} (N/A)', {name}) : name,
    disabled: true,
    disabledFeedback: feedback && i18n.t(feedback),
  });
  if (isDayOffInLieuAdjustmentItem(entry))
    return entry.length ? {label: name} : {label: i18n.t('{{name}} (no adjustment balance)', {name}), disabled: true};

  const isInNextPeriod = periods.getIsNextPeriod(employment, type, start, end, momenttz);
  if (isByPeriod) {
    if (!entry && !isInNextPeriod) return unavailable();
    const refusal = findEmploymentRefusal(type, range);
    if (refusal) return unavailable(refusal);
  }

  const isBeforeJoining = Boolean(periods.getJoinDay(employment, momenttz)?.isAfter(momenttz()));
  const isNext = isInNextPeriod || (isByPeriod && isBeforeJoining);
  const {balance, expiring} = isNext
    ? {balance: periods.getEntitledDays(employment, type, start, momenttz)}
    : findBalance(type, entry, range);
  if (balance === null) return {label: isByPeriod ? i18n.t('{{name}} (∞ days left)', {name}) : name};
  if (!periods.getIsPeriodWithinTwoPeriodsRange(employment, type, start, end, momenttz))
    return unavailable('Cannot assign leave beyond 2 periods from current date.');

  const labelOf = () => {
    if (isNext) return i18n.t('{{name}} (next period limit: {{balance}} days)', {name, balance});
    if (!expiring) return i18n.t('{{name}} ({{balance}} days left)', {name, balance});
    return i18n.t('{{name}} ({{balance}} days left, {{rolloverBalance}} days expiring on {{lastUsableDate}})', {
      name,
      balance,
      ...expiring,
    });
  };
  return {label: labelOf(), disabled: isNegativeBalanceRefused && balance <= 0};
};

const itemOf = (type: DayOffType, ...others: [DayOffBalanceSummary[string], LeaveRange, Settings]): PickerItem => {
  const item = itemOnDates(type, ...others);
  const [, , {isAssigning}] = others;
  if (!isAssigning || type.isAssignable !== false) return item;
  const disabledFeedback = i18n.t(
    'Assignment for this leave is disabled. The employee must apply for this leave type.',
  );
  return {...item, disabled: true, disabledFeedback};
};

/** Returns a picker item for each leave type of a balance summary, with the days that are left on these dates. */
export const getLeaveTypeItems = (
  types: Records<DayOffType>,
  balances: DayOffBalanceSummary,
  range: LeaveRange,
  settings: Settings,
): Readonly<Record<string, PickerItem>> => ({
  [NONE_LEAVE_TYPE]: {label: i18n.t('None')},
  ...Object.fromEntries(
    Object.values(types)
      .filter(({id}) => id in balances)
      .map(type => [type.id, itemOf(type, balances[type.id], range, settings)]),
  ),
});
