import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import type {Dispatch} from '../../app/store';
import {sltCurrUserId} from '../../auth/state/selectors';
import type {DatesChange} from '../../common/pickers/DateRangePickerModal';
import {getDateKey, type DateKey} from '../../core/dates';
import {showModalAction, updateModalAction} from '../../core/modal';
import {ModalTypes} from '../../core/modalTypes';
import {useTypedCachedSelector, useTypedSelector} from '../../core/storeAccess';
import {noop} from '../../core/values';
import {
  sltIsLeavePeriodSummaryReadEnabled,
  sltIsNegativeBalanceCheckEnabled,
} from '../../profile/state/organisationDetailSelectors';
import {EntitlementPeriod} from '../../store/enums';
import {makeOrgMomenttz} from '../../store/selectors/orgTime';
import {sltOwnOrgUserDetail} from '../../team/state/selectors';
import type {PendingImage} from '../endpoints/applications';
import {balanceOf, calculateIfLeaveBalanceExceed, isDayOffInLieuAdjustmentItem, leftOf} from '../state/balances';
import {getTotalDayCount, takeWholeDays, type DayTypesByDate} from '../state/dayTypes';
import {getLeaveTypeItems, NONE_LEAVE_TYPE} from '../state/leaveTypeItems';
import {sltDayOffTypeFromId, sltDayOffTypes} from '../state/leaveTypes';
import {
  findDateRefusal,
  findProbation,
  getIsAccrualAndNextPeriod,
  getJoinDay,
  getPeriodOfEntitlementCrossingOver,
  getRolloverExpiry,
} from '../state/periods';
import {useDayOffBalanceSummary} from './useDayOffBalanceSummary';

export interface LeaveFormValues {
  typeId: string;
  /** The grant that the leave uses, for a type whose days are granted one by one. */
  dayOffAdjustmentBalanceId: string | null;
  reason: string;
  startDate: DateKey;
  endDate: DateKey;
  dayTypeBreakdownsByDate: DayTypesByDate;
  /** The address of the document's photo: on the phone until it is sent. */
  attachment: string | null;
  image: PendingImage | null;
}

interface Refusal {
  title: string;
  text: string;
  button?: string;
}

/** The values of a leave application, what the service lets the user choose, and what speaks against sending it. */
export const useLeaveForm = (initial: () => LeaveFormValues, isNew: boolean) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const userId = useTypedSelector(sltCurrUserId) ?? '';
  const employment = useTypedSelector(sltOwnOrgUserDetail);
  const types = useTypedSelector(sltDayOffTypes);
  const isByPeriod = useTypedSelector(sltIsLeavePeriodSummaryReadEnabled);
  const isNegativeBalanceRefused = useTypedSelector(sltIsNegativeBalanceCheckEnabled);

  const [form, setForm] = useState(initial);
  const [isChanged, setIsChanged] = useState(false);
  const change = (changes: Partial<LeaveFormValues>) => {
    setForm(held => ({...held, ...changes}));
    setIsChanged(true);
  };
  const {typeId, startDate, endDate, dayOffAdjustmentBalanceId} = form;
  const days = Object.values(form.dayTypeBreakdownsByDate);
  const type = useTypedCachedSelector(sltDayOffTypeFromId, {typeId});
  const {dayOffBalances, hasFailed, retry} = useDayOffBalanceSummary(userId, startDate);

  const [start, end] = [momenttz(startDate), momenttz(endDate).endOf('day')];
  const entry = dayOffBalances?.[typeId];
  const grants = isDayOffInLieuAdjustmentItem(entry) ? entry : undefined;
  const typeItems =
    employment && dayOffBalances
      ? getLeaveTypeItems(
          types,
          dayOffBalances,
          {employment, start, end, momenttz},
          {isByPeriod, isNegativeBalanceRefused},
        )
      : undefined;
  const isBalanceExceeded = isNegativeBalanceRefused && calculateIfLeaveBalanceExceed(entry, days);

  // carried days that expire while the leave lasts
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
            lastUsableDate: lastUsable.format('DD/MM/YYYY'),
          },
        )
      : '';

  const chooseType = (id: string | null) => {
    const chosen = dayOffBalances?.[id ?? ''];
    const grant = isDayOffInLieuAdjustmentItem(chosen) ? chosen.find(balance => leftOf(balance) > 0) : undefined;
    change({typeId: id ?? NONE_LEAVE_TYPE, dayOffAdjustmentBalanceId: grant?.id ?? null});
  };

  const pickRange = () => {
    const onDatesChange = ({startDate: first, endDate: last, focusedInput}: DatesChange) => {
      const range = {startDate: getDateKey(first), endDate: getDateKey(last ?? first)};
      // what is left of a type depends on the dates
      const noType = {typeId: NONE_LEAVE_TYPE, dayOffAdjustmentBalanceId: null};
      change({...range, dayTypeBreakdownsByDate: takeWholeDays(range), ...(isNew && noType)});
      dispatch(updateModalAction({startDate: first, endDate: last, focusedInput}));
    };
    const shown = {startDate: start, endDate: momenttz(endDate), focusedInput: 'startDate'} as const;
    dispatch(
      showModalAction(ModalTypes.DATE_RANGE_PICKER_MODAL, {...shown, range: true, confirmRange: noop, onDatesChange}),
    );
  };

  const findRefusal = (): Refusal | undefined => {
    if (!employment || !type) return undefined;
    const holdUp = (text: string): Refusal => ({title: t('Hold up!'), text});
    const grant = isNew && grants?.find(({id}) => id === dayOffAdjustmentBalanceId);
    if (grant && getTotalDayCount(days) > leftOf(grant))
      return {
        title: t('Exceeded Leave Days'),
        text: t(
          'The leave days you choose has exceeded the leave balance you have.\n\nCurrent Leave Balance: {{balance}} days',
          {balance: leftOf(grant)},
        ),
        button: t('Ok'),
      };
    if (!isByPeriod && getIsAccrualAndNextPeriod(employment, type, start, end, momenttz))
      return {
        title: t('Unable to proceed'),
        text: t('You are unable to apply this leave for next entitlement period due to your org’s leave settings.'),
        button: t('Dismiss'),
      };
    const probation = findProbation(employment, type, start, momenttz);
    if (probation) {
      const known = {...probation, dayOffNameAndShortForm: `${type.name} (${type.shortForm})`};
      return {
        title: t('You can apply for {{ dayOffNameAndShortForm }} from {{ probationPeriodEndDate }} only.', known),
        text: t(
          'You are required to complete a probation period of {{ probationPeriod }} months before you can apply for {{ dayOffNameAndShortForm }}.',
          known,
        ),
        button: t('Okay, got it!'),
      };
    }
    const crossing = getPeriodOfEntitlementCrossingOver(employment, type, start, end, momenttz);
    if (crossing)
      return holdUp(
        t(
          'You can only apply for leave in the same entitlement period. Try splitting the leave application to {{startDate}} {{endOfCurrEntitlementPeriod}} and {{startOfNextEntitlementPeriod}} {{endDate}}.',
          crossing,
        ),
      );
    const refusal = findDateRefusal(employment, type, start, end, momenttz);
    if (refusal) return holdUp(t(refusal));
    if (isNew && isByPeriod && getJoinDay(employment, momenttz)?.isAfter(start))
      return holdUp(t('You cannot apply for leave that starts before your start date begins.'));
    return undefined;
  };

  /** Asks for a last word, unless something speaks against the application. */
  const confirm = (title: string, description: string, buttonText: string, send: () => void) => {
    const refusal = findRefusal();
    dispatch(
      refusal
        ? showModalAction(ModalTypes.ERROR_WARNING_MODAL, {
            title: refusal.title,
            descriptionText: refusal.text,
            buttonText: refusal.button,
          })
        : showModalAction(ModalTypes.GENERIC_MODAL, {title, description, buttonText, buttonPress: send}),
    );
  };

  return {
    form,
    change,
    chooseType,
    pickRange,
    confirm,
    type,
    typeItems,
    grants,
    isChanged,
    isBalanceExceeded,
    expiryNotice,
    hasFailed,
    retry,
    /** Nothing is missing that the service needs, and the balances are known. */
    isComplete:
      Boolean(typeItems && type) &&
      !(type?.entitlementPeriod === EntitlementPeriod.ADJUSTMENTS_ONLY && !dayOffAdjustmentBalanceId),
    /** What both kinds of sending have in common. */
    toBody: () => ({
      typeId,
      startDate,
      endDate,
      reason: form.reason,
      dayTypeBreakdowns: days,
      ...(dayOffAdjustmentBalanceId && {dayOffAdjustmentBalanceId}),
      image: form.image,
    }),
  };
};

export type LeaveForm = ReturnType<typeof useLeaveForm>;
