/*
 * Collects a week, days, hours and sections, and creates one availability for the chosen days. Raw
 * choices are kept in state, and what is shown and sent is worked out from them on each render,
 * against the days that already have an availability. That way a change of week or a store update
 * can't leave an unusable day in the result. AvailabilityScreen handles the sending and closes the
 * form when saving succeeds.
 */
import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {Field} from '@/common/forms/Field';
import {useScreenParams} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {getDateKey, momentFromDateKey, type DateKey} from '@/core/dates';
import {EmployeeScheduleRoutes} from '@/store/navigation/routes';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {createDayAvailability} from '@/store/schedule/employee/availabilityOperations';
import {sltStatedDays} from '@/store/schedule/employee/availabilitySelectors';
import {sltNonCicoSections} from '@/store/sections/sectionSelectors';
import type {Dispatch} from '@/store/storeAccess';
import {SingleWeekdaySelect} from '../../components/SingleWeekdaySelect';
import {AvailabilityScreen, HoursFields, useAvailabilityHours} from '../components/availabilityForm';
import {SectionTagToggleGroup} from '../components/SectionTagToggleGroup';
import {WeekPicker} from '../components/WeekPicker';

/** Adds an availability: the hours at which the employee can work on several days of a week. */
export const AddDayAvailabilityScreen = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const params = useScreenParams(EmployeeScheduleRoutes.EMPSCHED_ADD_AVAILABILITY_PAGE);
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const sections = useTypedSelector(sltNonCicoSections);
  // Days that already have an availability. They are disabled below and left out of what is sent.
  const stated = useTypedSelector(sltStatedDays);

  // The route gives only the starting value. WeekPicker later calls the setter with Monday and
  // Sunday, of which it uses the first. The seven days are counted from this date.
  const [monday, setMonday] = useState(params.dateRange[0]);
  // Undefined until the first tap on a day, which keeps the hint hidden on a fresh form. Days of a
  // week left behind stay here until the next tap, so going straight back to that week shows them
  // again.
  const [chosenDays, setChosenDays] = useState<readonly DateKey[]>();
  // Undefined means untouched and stands for all sections, including ones that load later. An
  // empty list is a real choice: the ?? below keeps it, and the button is then disabled.
  const [chosenSections, setChosenSections] = useState<readonly string[]>();
  // Fixed when the screen opens, so the hours keep the same base day if midnight passes meanwhile.
  const [today] = useState(() => momenttz().startOf('day'));
  // Starts at 08:00 to 20:00. Only the hours and minutes are sent, so today merely serves as a day
  // to place them on.
  const hours = useAvailabilityHours(today, {start: today.clone().hour(8), end: today.clone().hour(20)});

  // Parses the key anew for each index, because add changes the moment it is called on. From
  // 2024-03-04 it yields the keys up to 2024-03-10.
  const week = Array.from({length: 7}, (_item, index) => getDateKey(momentFromDateKey(monday).add(index, 'days')));
  // leaves out days of another week, and days that have got an availability meanwhile
  const availabilityDates = week.filter(day => chosenDays?.includes(day) && !stated.includes(day));
  // With 5 and 6 March chosen and 6 March already stated, only 2024-03-05 is left above. Both that
  // list and this one must be non-empty before the form can be submitted.
  const sectionIds = chosenSections ?? sections.map(({id}) => id);

  return (
    <AvailabilityScreen
      buttonText={t('Submit')}
      isReady={availabilityDates.length > 0 && sectionIds.length > 0}
      save={() =>
        dispatch(createDayAvailability({availabilityRange: hours.availabilityRange, sectionIds, availabilityDates}))
      }
    >
      <Field title={t('Week')}>
        <WeekPicker initialDate={monday} onWeekPicked={setMonday} />
      </Field>
      <Field
        title={t('Days')}
        hint={chosenDays && !availabilityDates.length ? t('Please select at least one day') : undefined}
      >
        <View style={styles.week}>
          {week.map(day => (
            <SingleWeekdaySelect
              key={day}
              day={day}
              selected={availabilityDates.includes(day)}
              disabled={stated.includes(day)}
              onPress={() =>
                setChosenDays(
                  availabilityDates.includes(day)
                    ? availabilityDates.filter(other => other !== day)
                    : [...availabilityDates, day],
                )
              }
            />
          ))}
        </View>
      </Field>
      <HoursFields hours={hours} />
      <SectionTagToggleGroup sections={sections} selectedIds={sectionIds} onChange={setChosenSections} />
    </AvailabilityScreen>
  );
};

const styles = StyleSheet.create({week: {flexDirection: 'row', justifyContent: 'space-between'}});
