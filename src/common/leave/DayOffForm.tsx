import type {ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {DayType} from '@/model/leave';
import {NONE_LEAVE_TYPE} from '@/model/leaveType';
import {sltIsManagerOrOwner} from '@/store/auth/selectors';
import {getDayOffUpdating} from '@/store/leave/dayOffSelectors';
import {DayTypeLabel} from '@/store/leave/dayTypes';
import {Field} from '../forms/Field';
import {FramedInput} from '../forms/FramedInput';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {BaseTipCard, LockedTipCard, TipCardType, UnauthorizedTipCard} from '../labels/tipCards';
import {ActionBar} from '../layout/ActionBar';
import {KeyboardScreen} from '../layout/KeyboardScreen';
import {BasePickerField} from '../pickers/BasePickerField';
import {Text} from '../Text';
import {theme} from '../theme';
import {EmptyLeaveText} from './EmptyLeaveText';
import {HourField} from './HourField';
import {LeaveHead} from './LeaveHead';
import {LeaveTypeField} from './LeaveTypeField';
import {useDayOffForm, type DayOffOfPerson} from './useDayOffForm';
import {useLeaveLock} from './useLeaveLock';

const parts = [DayType.FULLDAY, DayType.HALFDAY, DayType.HALFDAYPM];

interface DayOffFormProps extends DayOffOfPerson {
  /** Replaces the person at the top, where the person is still to be chosen. */
  head?: ReactNode;
}

/** Assigns leave to a person for one day, or changes it. Only managers and owners can edit the form. */
export const DayOffForm = ({head, ...leave}: DayOffFormProps) => {
  const {t} = useTranslation();
  const {userId, dateKey, dayOff} = leave;
  const form = useDayOffForm(leave);
  const {values, types, taken, isFullyOff} = form;
  const isManager = useTypedSelector(sltIsManagerOrOwner);
  const isSending = useTypedSelector(getDayOffUpdating);
  const {isLocked, isReadOnly} = useLeaveLock(dateKey);
  const disabled = isReadOnly || isFullyOff || !userId;

  const tip = () => {
    if (isLocked) return <LockedTipCard />;
    if (!isManager) return <UnauthorizedTipCard />;
    const text = t('You cannot add a new leave as there is already a full day off on this day for this user.');
    return isFullyOff && <BaseTipCard type={TipCardType.INFO} text={text} />;
  };
  return (
    <View style={styles.screen}>
      <KeyboardScreen isSending={isSending}>
        {head ?? <LeaveHead isTaken userId={userId} startDate={dateKey} endDate={dateKey} typeId={dayOff?.typeId} />}
        {tip()}
        {form.isNextPeriod && (
          <Text style={styles.warning}>
            {t('Unable to assign leave for next entitlement period due to your organisation’s leave settings.')}
          </Text>
        )}
        <LeaveTypeField
          types={types}
          typeId={values.typeId}
          dayOffAdjustmentBalanceId={values.dayOffAdjustmentBalanceId}
          disabled={disabled}
          onChange={form.chooseLeave}
        />
        <Field title={t('Leave Days')}>
          <BasePickerField
            label={t('Leave Days')}
            items={Object.fromEntries(
              parts.map(part => [part, {label: t(DayTypeLabel[part]), disabled: taken.includes(part)}]),
            )}
            selectedValue={values.dayType}
            disabled={disabled}
            onChange={part => form.chooseLeave({dayType: part as DayType})}
          />
        </Field>
        <Field title={t('Reason')}>
          <FramedInput
            multiline
            accessibilityLabel={t('Reason')}
            placeholder={t('Add a reason for assigning this leave')}
            editable={!disabled}
            value={values.reason}
            onChangeText={form.setReason}
          />
        </Field>
        <HourField
          hours={values.hours}
          disabled={disabled}
          type={types.type}
          onChange={hours => form.choose({hours})}
        />
        {userId && types.hasFewTypes && values.typeId === NONE_LEAVE_TYPE ? <EmptyLeaveText /> : null}
      </KeyboardScreen>
      {isManager && (
        <ActionBar text={t('Save')} isBusy={isSending} disabled={disabled || !form.canSave} onPress={form.submit} />
      )}
    </View>
  );
};

const {color} = theme;
const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: color.white},
  warning: {color: color.red},
});
