/*
 * Collects a target week and a staff setting, and sends them with the id of the viewed week as a
 * request to create a week. The form stays open until the answer arrives through `onAnswer`.
 * Success shows a toast, switches the viewed week if the user is still here, and closes the form;
 * failure leaves the form and its choices as they are.
 */
import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {Field} from '@/common/forms/Field';
import {useCloseForm, useStack} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {ActionBar} from '@/common/layout/ActionBar';
import {BasePickerField} from '@/common/pickers/BasePickerField';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {getDateKey, getWeekRangeYearString} from '@/core/dates';
import {showToast} from '@/core/toast';
import {createWeek} from '@/store/schedule/actions';
import {sltScheduleWeekStart, viewWeekOf} from '@/store/schedule/grid/viewedWeek';
import {sltWeekFromDateKey, sltWeeksLoading} from '@/store/schedule/weeks/weekSelectors';
import {sltCurrentSectionId} from '@/store/sections/sectionSelectors';
import type {Dispatch} from '@/store/storeAccess';
import {RadioRow} from '../../components/RadioRow';

/**
 * Counts from the week after the viewed one. If that starts on 4 March, the picker offers 11, 18
 * and 25 March, 1 April and 8 April. Each date is added to a `clone()`, because `add` changes a
 * moment in place and would otherwise shift the viewed week itself.
 */
const WEEKS_OFFERED = 5;

/**
 * `setting` is the value sent with the request, `text` the key for translation. `as const` keeps
 * the settings as literal types, from which the type of the `staff` state is derived.
 */
const staffChoices = [
  {setting: 'FULLTIME_ONLY', text: 'Copy Full Timers Only'},
  {setting: 'ALL', text: 'Copy All Staff'},
  {setting: 'NONE', text: 'Don’t Copy Staff'},
] as const;

/** Copies the viewed week to one of the next weeks, and then opens the copy. */
export const CopyWeekForm = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const {isFocused} = useStack();
  const close = useCloseForm();
  const viewed = useTypedSelector(sltScheduleWeekStart);
  const sectionId = useTypedSelector(sltCurrentSectionId);
  // Without an id there is no week to copy from, and the Copy button is disabled.
  const {id: cloneWeekId} = useTypedSelector(state => sltWeekFromDateKey(state, {dateKey: getDateKey(viewed)}));
  const isBusy = useTypedSelector(sltWeeksLoading);
  // the copy becomes the viewed week while this screen is still closing: the choice must not change then
  const [offered] = useState(() =>
    Array.from({length: WEEKS_OFFERED}, (_item, index) => getDateKey(viewed.clone().add(index + 1, 'weeks'))),
  );
  // The nearest week is preselected, and the picker's `onChange` skips an empty value, so the
  // start stays one of the offered keys.
  const [start = '', setStart] = useState(offered[0]);
  const [staff, setStaff] = useState<(typeof staffChoices)[number]['setting']>('FULLTIME_ONLY');

  // Receives whether the copy succeeded. On false it does nothing, so the user can choose another
  // week and try again.
  const onAnswer = (isCopied: boolean) => {
    if (!isCopied) return;
    showToast(t('Week has been copied successfully.'));
    // who has gone on to something else may be planning in the week that is open
    if (isFocused()) dispatch(viewWeekOf(start));
    close();
  };
  // `start` and `onAnswer` come from the same render. The week opened afterwards is therefore the
  // one that was requested, even if another is picked while the answer is awaited.
  const copy = () =>
    dispatch(createWeek.request({start, sectionId, cloneWeekId, cloneAssignedSlotSetting: staff}, {onAnswer}));
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        <Field title={t('SELECT WEEK TO COPY SHIFTS TO')}>
          <BasePickerField
            items={Object.fromEntries(offered.map(week => [week, {label: getWeekRangeYearString(week)}]))}
            selectedValue={start}
            onChange={week => week && setStart(week)}
            label={t('SELECT WEEK TO COPY SHIFTS TO')}
          />
        </Field>
        <Field title={t('COPY STAFF')}>
          {staffChoices.map(({setting, text}) => (
            <RadioRow key={setting} label={t(text)} isSelected={setting === staff} onPress={() => setStaff(setting)}>
              <Text>{t(text)}</Text>
            </RadioRow>
          ))}
        </Field>
        <Text style={styles.warning}>
          {t('Warning: You cannot copy shifts to a week that already has shifts assigned.')}
        </Text>
      </ScrollView>
      <ActionBar text={t('Copy')} isBusy={isBusy} disabled={!cloneWeekId} onPress={copy} />
    </View>
  );
};

const {color, spacing} = theme;
const styles = StyleSheet.create({
  screen: {flex: 1},
  content: {gap: spacing.medium, padding: spacing.regular},
  warning: {
    paddingTop: spacing.regular,
    textAlign: 'center',
    borderTopWidth: 1,
    borderColor: color.gray4,
    color: color.gray1,
  },
});
