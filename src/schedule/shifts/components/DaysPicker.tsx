import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {Field} from '@/common/forms/Field';
import {momentFromDateKey, getDateKey, type DateKey} from '@/core/dates';
import {SingleWeekdaySelect} from '../../components/SingleWeekdaySelect';

const DAYS = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'];

interface DaysPickerProps {
  /** The Monday of the week. */
  weekStart: DateKey;
  /** ISO weekdays: 1 is Monday. */
  selectedDays: readonly number[];
  updateSelectedDays: (isoWeekday: number, wasSelected: boolean) => void;
  /** Days that are selected and can't be changed. */
  disabledDays?: readonly number[];
}

/** Chooses the days of a week on which a shift takes place. */
export const DaysPicker = ({weekStart, selectedDays, updateSelectedDays, disabledDays = []}: DaysPickerProps) => {
  const {t} = useTranslation();
  return (
    <Field title={t('APPLY TO')}>
      <View style={styles.week}>
        {DAYS.map((label, index) => {
          const isoWeekday = index + 1;
          const isDisabled = disabledDays.includes(isoWeekday);
          const isSelected = selectedDays.includes(isoWeekday);
          return (
            <SingleWeekdaySelect
              key={label}
              day={getDateKey(momentFromDateKey(weekStart).add(index, 'days'))}
              selected={isSelected || isDisabled}
              disabled={isDisabled}
              onPress={() => updateSelectedDays(isoWeekday, isSelected)}
              testID={`ShiftForm-CheckBox-${label}`}
            />
          );
        })}
      </View>
    </Field>
  );
};

const styles = StyleSheet.create({week: {flexDirection: 'row', justifyContent: 'space-between'}});
