import {useTranslation} from 'react-i18next';
import {dateDisplayWithLetterMonths} from '@/core/dates';
import type {DayOffAdjustmentBalance} from '@/model/leaveBalance';
import {NONE_LEAVE_TYPE} from '@/model/leaveType';
import {leftOf} from '@/store/leave/balances';
import {Field} from '../forms/Field';
import {BasePickerField} from '../pickers/BasePickerField';
import {NotLoadedLine} from '../placeholders/NotLoaded';
import {Spinner} from '../placeholders/Spinner';
import {Text} from '../Text';
import {theme} from '../theme';
import type {LeaveTypes} from './useLeaveTypes';

interface LeaveTypeFieldProps {
  types: LeaveTypes;
  typeId: string;
  dayOffAdjustmentBalanceId: string | null;
  onChange: (choice: {typeId: string; dayOffAdjustmentBalanceId: string | null}) => void;
  disabled?: boolean;
  isInvalid?: boolean;
}

/** Chooses a leave type. For a type whose days are granted one by one it also asks which grant to use. */
export const LeaveTypeField = ({
  types,
  typeId,
  dayOffAdjustmentBalanceId,
  onChange,
  disabled,
  isInvalid,
}: LeaveTypeFieldProps) => {
  const {t} = useTranslation();
  const {momenttz, type, typeItems, grants, expiryNotice, hasFailed, retry, toChoice} = types;
  const labelOf = (grant: DayOffAdjustmentBalance) => {
    const day = (time?: string | null) => (time ? dateDisplayWithLetterMonths(momenttz(time)) : '');
    const values = {
      reason: grant.reason ?? '',
      balance: leftOf(grant),
      startAt: day(grant.startAt),
      expireAt: day(grant.expireAt),
    };
    return grant.expireAt
      ? t('{{reason}} ({{balance}} day left)\nValid from {{startAt}} to {{expireAt}}', values)
      : t('{{reason}} ({{balance}} day left)\nValid from {{startAt}} - No Expiry', values);
  };
  return (
    <Field title={t('Leave Type')}>
      {typeItems ? (
        <BasePickerField
          label={t('Leave Type')}
          placeholder={t('Select Leave Type')}
          // the person may have lost this type since then: the field still shows its name
          items={type && !typeItems[typeId] ? {...typeItems, [typeId]: {label: type.name}} : typeItems}
          selectedValue={typeId === NONE_LEAVE_TYPE ? null : typeId}
          disabled={disabled}
          isInvalid={isInvalid}
          onChange={id => onChange(toChoice(id))}
        />
      ) : hasFailed ? (
        <NotLoadedLine text={t('The leave balances could not be loaded.')} retry={retry} />
      ) : (
        <Spinner />
      )}
      {expiryNotice ? <Text style={{color: theme.color.red}}>{expiryNotice}</Text> : null}
      {grants && (
        <BasePickerField
          label={t('Leave Balance')}
          items={Object.fromEntries(
            grants.map(grant => [grant.id, {label: labelOf(grant), disabled: leftOf(grant) <= 0}]),
          )}
          selectedValue={dayOffAdjustmentBalanceId}
          disabled={disabled}
          onChange={id => onChange({typeId, dayOffAdjustmentBalanceId: id})}
        />
      )}
    </Field>
  );
};
