import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {dateSlashYearDisplay, type DateKey} from '@/core/dates';
import type {DayOffBalanceSummary} from '@/model/leaveBalance';
import {NONE_LEAVE_TYPE} from '@/model/leaveType';
import {balanceOf, isDayOffInLieuAdjustmentItem, leftOf} from '@/store/leave/balances';
import {sltDayOffTypes} from '@/store/leave/leaveTypeSelectors';
import {getRolloverExpiry} from '@/store/leave/periods';
import {
  sltIsLeavePeriodSummaryReadEnabled,
  sltIsNegativeBalanceCheckEnabled,
} from '@/store/profile/organisationDetailSelectors';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {askForFailed, sltHasFailedLoads, sltIsMissing} from '@/store/startUpLoads';
import type {Dispatch} from '@/store/storeAccess';
import {sltActualOrgUserDetail} from '@/store/team/selectors';
import {useTypedCachedSelector, useTypedSelector} from '../hooks/useTypedSelector';
import {getLeaveTypeItems} from './leaveTypeItems';
import {useDayOffBalanceSummary} from './useDayOffBalanceSummary';

interface LeaveOfPerson {
  /** Empty while the person is still to be chosen. */
  userId: string;
  typeId: string;
  startDate: DateKey;
  endDate: DateKey;
  /** A manager assigns the leave. Otherwise the person applies for it. */
  isAssigning?: boolean;
}

const nothing: DayOffBalanceSummary = {};
const needs = ['leaveTypes', 'ownEmployment', 'employments'] as const;

/** Returns the leave types that a person can take on these days, and the details of the chosen one. */
export const useLeaveTypes = ({userId, typeId, startDate, endDate, isAssigning = false}: LeaveOfPerson) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const employment = useTypedCachedSelector(sltActualOrgUserDetail, {userId});
  const types = useTypedSelector(sltDayOffTypes);
  const isByPeriod = useTypedSelector(sltIsLeavePeriodSummaryReadEnabled);
  const isNegativeBalanceRefused = useTypedSelector(sltIsNegativeBalanceCheckEnabled);
  const balances = useDayOffBalanceSummary(userId, startDate);
  const {dayOffBalances} = balances;
  const isMissing = useTypedSelector(state => sltIsMissing(state, needs));
  const haveLoadsFailed = useTypedSelector(state => sltHasFailedLoads(state, needs));

  const type = types[typeId];
  const [start, end] = [momenttz(startDate), momenttz(endDate).endOf('day')];
  const entry = dayOffBalances?.[typeId];
  const grants = isDayOffInLieuAdjustmentItem(entry) ? entry : undefined;
  const known = isMissing ? undefined : userId ? dayOffBalances : nothing;
  const typeItems =
    known &&
    getLeaveTypeItems(
      types,
      employment ? known : nothing,
      {employment: employment ?? {}, start, end, momenttz},
      {isByPeriod, isNegativeBalanceRefused, isAssigning},
    );

  // days that were carried over from the last period may expire during the leave
  const expiry = employment && type && !grants && getRolloverExpiry(employment, type, start, momenttz);
  const lastUsable = expiry && expiry.subtract(1, 'day');
  const {rolloverBalance, entitlementBalance} = balanceOf(entry);
  const expiryNotice =
    rolloverBalance && lastUsable && !start.isAfter(lastUsable) && end.isAfter(lastUsable, 'day')
      ? t(
          '{{rollover}} leaves will be expiring on {{lastUsableDate}}. Once those leaves have expired, your base entitlement ({{entitlement}} leaves) will be used automatically.',
          {
            rollover: rolloverBalance,
            entitlement: entitlementBalance ?? 0,
            lastUsableDate: dateSlashYearDisplay(lastUsable),
          },
        )
      : '';

  /** Returns the form's fields for a chosen type: its id, and its first grant that has days left. */
  const toChoice = (id: string | null) => {
    const chosen = dayOffBalances?.[id ?? ''];
    const grant = isDayOffInLieuAdjustmentItem(chosen) ? chosen.find(balance => leftOf(balance) > 0) : undefined;
    return {typeId: id ?? NONE_LEAVE_TYPE, dayOffAdjustmentBalanceId: grant?.id ?? null};
  };

  return {
    momenttz,
    employment,
    type,
    start,
    end,
    entry,
    grants,
    /** Undefined until everything is known that they depend on. */
    typeItems,
    /** True for two types at most: `typeItems` also holds "None". */
    hasFewTypes: Boolean(typeItems && Object.keys(typeItems).length <= 3),
    isByPeriod,
    isNegativeBalanceRefused,
    expiryNotice,
    hasFailed: balances.hasFailed || haveLoadsFailed,
    retry: () => {
      dispatch(askForFailed(needs));
      if (balances.hasFailed) balances.retry();
    },
    toChoice,
  };
};

export type LeaveTypes = ReturnType<typeof useLeaveTypes>;
