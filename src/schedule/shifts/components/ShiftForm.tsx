import {useEffect, type ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useRemoveScreens} from '@/common/hooks/useRemoveScreens';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {SpecialRateLabel} from '@/common/labels/rateLabels';
import {ActionBar} from '@/common/layout/ActionBar';
import {KeyboardScreen} from '@/common/layout/KeyboardScreen';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {dateMonthRangeDisplay, longDayLongDateDisplay, momentFromDateKey, type DateKey} from '@/core/dates';
import {sltShiftBasedWorkerEnabled} from '@/store/profile/organisationDetailSelectors';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {sltCurrentSectionId} from '@/store/profile/sectionSelectors';
import {
  validateBreak,
  validateHasDays,
  validateHasRoles,
  validateShiftCategory,
} from '@/store/schedule/shifts/shiftValidation';
import {getRolesArray, getRolesUserWDefault} from '@/store/team/selectors';
import {ColorPicker} from './ColorPicker';
import {DaysPicker} from './DaysPicker';
import {ShiftCategoryDropdown} from './ShiftCategoryDropdown';
import {ShiftFields} from './ShiftFields';
import {daysOfWeek, type SetShiftFormState, type ShiftFormState} from './shiftForm';
import {useCreateShifts} from './useCreateShifts';
import {useShiftFormOperations} from './useShiftFormOperations';

interface ShiftFormProps {
  shiftFormState: ShiftFormState;
  setShiftFormState: SetShiftFormState;
  /** The Monday of the week on whose days the shift takes place. */
  weekStart: DateKey;
  /** The day of a shift for one person. */
  dateKey?: DateKey;
  /** Who is assigned once the shift exists. */
  userId?: string;
  /** A shift for one person has one seat, on one day. */
  isEmployeeScheduling?: boolean;
  /** Somebody of another section is chosen once the shift exists. */
  isSupportStaff?: boolean;
  /** Whoever shows the form scrolls and sends it. */
  hideButton?: boolean;
  /** Stands above the fields. */
  header?: ReactNode;
}

/** Makes a shift for one person, or the same shift on several days of a week. */
export const ShiftForm = ({
  shiftFormState: form,
  setShiftFormState,
  weekStart,
  dateKey,
  userId,
  isEmployeeScheduling = false,
  isSupportStaff,
  hideButton = false,
  header,
}: ShiftFormProps) => {
  const {t} = useTranslation();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const sectionId = useTypedSelector(sltCurrentSectionId);
  const isByCategory = useTypedSelector(sltShiftBasedWorkerEnabled);
  const operations = useShiftFormOperations(setShiftFormState);
  const {create, isSending} = useCreateShifts();
  const removeScreens = useRemoveScreens();

  const staff = useTypedSelector(getRolesArray).find(({name}) => name === 'Staff');
  const [own] = useTypedCachedSelector(getRolesUserWDefault, {userId: userId ?? ''});
  const {id, name = ''} = staff ?? own ?? {};
  const hasNoRole = !form.selectedRoles.length;
  useEffect(() => {
    if (hasNoRole && id) setShiftFormState(held => ({...held, selectedRoles: [{id, name, count: 1}]}));
  }, [hasNoRole, id, name, setShiftFormState]);

  const validateForm = () =>
    validateHasRoles(form.selectedRoles) ??
    validateBreak(form.breakTime) ??
    (isEmployeeScheduling ? undefined : validateHasDays(form.selectedDays)) ??
    (isByCategory ? validateShiftCategory(form.shiftCategoryId) : undefined);

  const handleCreateShift = async () => {
    const days = isEmployeeScheduling ? undefined : daysOfWeek(momenttz, weekStart, form.selectedDays);
    const answers = await create(validateForm(), form, {userId, isSupportStaff}, days);
    if (!answers) return;
    if (answers.every(Boolean)) removeScreens();
    // a second try must not repeat the days that have their shift
    else
      setShiftFormState(held => ({...held, selectedDays: held.selectedDays.filter((_day, index) => !answers[index])}));
  };

  const monday = momentFromDateKey(weekStart);
  const fields = (
    <View style={styles.form}>
      {isByCategory && (
        <ShiftCategoryDropdown
          shiftCategoryId={form.shiftCategoryId}
          handleChange={operations.handleShiftCategoryChange}
        />
      )}
      {isEmployeeScheduling && dateKey ? (
        <View style={styles.day}>
          <Text style={styles.date}>{longDayLongDateDisplay(momentFromDateKey(dateKey))}</Text>
          <SpecialRateLabel isShortForm dateKey={dateKey} sectionId={sectionId} />
        </View>
      ) : (
        <Text style={styles.date}>{dateMonthRangeDisplay(monday, monday.clone().add(6, 'days'))}</Text>
      )}
      <ShiftFields shiftFormState={form} operations={operations} multipleRoles={!isEmployeeScheduling} />
      {!isEmployeeScheduling && (
        <DaysPicker
          weekStart={weekStart}
          selectedDays={form.selectedDays}
          updateSelectedDays={operations.updateSelectedDays}
        />
      )}
      <ColorPicker value={form.color} onChange={operations.onChange} />
    </View>
  );
  if (hideButton) return fields;
  return (
    <View style={styles.screen}>
      <KeyboardScreen>
        {header}
        {fields}
      </KeyboardScreen>
      <ActionBar
        text={t('Create')}
        isBusy={isSending}
        onPress={() => void handleCreateShift()}
        testID="CreateShiftForm-Button-Confirm"
      />
    </View>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: color.white},
  form: {gap: spacing.regular},
  day: {flexDirection: 'row', alignItems: 'center', gap: spacing.tiny},
  date: {fontFamily: fontFamily.semiBold, fontSize: fontSizes.kilo},
});
