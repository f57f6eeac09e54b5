/*
 * Lets the user tick shift categories and days, and creates a week from them. The categories are
 * requested on mount but displayed from the store, so ones already stored appear without waiting.
 * `create` only dispatches; it is `useOpenNewWeek` that notices the created week in the store and
 * replaces this screen. If there are no categories, `NoCategories` tells loading, failure and a
 * truly empty list apart.
 */
import {useCallback, useEffect, useState} from 'react';
import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {useScreenParams} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {BaseTipCard, TipCardType} from '@/common/labels/tipCards';
import {ActionBar} from '@/common/layout/ActionBar';
import {NotLoadedLine} from '@/common/placeholders/NotLoaded';
import {Spinner} from '@/common/placeholders/Spinner';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {getWeekRangeString, timeToFromDisplay} from '@/core/dates';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {ScheduleRoutes} from '@/store/navigation/routes';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {createShiftBasedSchedule, fetchShiftCategories} from '@/store/schedule/actions';
import {sltActiveShiftCategories} from '@/store/schedule/shifts/shiftCategorySelectors';
import {sltWeeksLoading} from '@/store/schedule/weeks/weekSelectors';
import {sltCurrentSectionId} from '@/store/sections/sectionSelectors';
import {DaysPicker} from '../../shifts/components/DaysPicker';
import {useOpenNewWeek} from '../components/useOpenNewWeek';

/** Creates a week with a shift of each chosen category on each chosen day, and opens it. */
export const ShiftBasedCreateSchedule = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const {start} = useScreenParams(ScheduleRoutes.SHIFT_BASED_CREATE_SCHEDULE).week;
  const sectionId = useTypedSelector(sltCurrentSectionId);
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const categories = Object.values(useTypedSelector(sltActiveShiftCategories));
  const isBusy = useTypedSelector(sltWeeksLoading);
  // Compares the created week with this start day and the current section, so a week created
  // elsewhere does not open here.
  useOpenNewWeek(start);
  // Starts empty: nothing is chosen for the user, and `create` refuses to go on until something
  // is.
  const [shiftCategoryIds, setShiftCategoryIds] = useState<readonly string[]>([]);
  // Kept in the order of the taps, not sorted: choosing 3 and then 1 gives [3, 1].
  const [days, setDays] = useState<readonly number[]>([]);

  // Has three states: undefined while waiting, true after a successful answer, false after a
  // failed one. It matters only while there are no categories to show.
  const [isLoaded, setIsLoaded] = useState<boolean>();
  const load = useCallback(() => {
    // Sets the state back to waiting, so that a retry shows the spinner again instead of the old
    // error.
    setIsLoaded(undefined);
    dispatch(fetchShiftCategories.request(undefined, {onAnswer: setIsLoaded}));
  }, [dispatch]);
  // `load` depends on `dispatch` alone and so keeps its identity; the request is sent on mount and
  // not on every render.
  useEffect(load, [load]);

  // Compares the counts. With three categories and two chosen it is false, and Select All chooses
  // all three; with three chosen it is true, and the same row clears the choice.
  const areAllChosen = shiftCategoryIds.length === categories.length;
  // Removes an id that is there and appends one that is not, so no id is listed twice. With ['a',
  // 'b'], toggling 'a' leaves ['b']. A new array is made each time, as React compares state by
  // reference.
  const toggle = (id: string) =>
    setShiftCategoryIds(
      shiftCategoryIds.includes(id) ? shiftCategoryIds.filter(other => other !== id) : [...shiftCategoryIds, id],
    );
  // Both lists need an entry. Two categories and no day open the explaining modal, because a
  // length of 0 counts as false; two categories and one day send the request.
  const create = () =>
    shiftCategoryIds.length && days.length
      ? dispatch(createShiftBasedSchedule({start, sectionId, days, shiftCategoryIds}))
      : dispatch(showModalAction(ModalTypes.SHIFT_BASED_CREATE_SCHEDULE_FIELDS_MODAL));

  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        <Text style={styles.week}>{getWeekRangeString(start)}</Text>
        {categories.length ? (
          <>
            <View>
              <CheckRow
                text={t('Select All')}
                isChecked={areAllChosen}
                onPress={() => setShiftCategoryIds(areAllChosen ? [] : categories.map(({id}) => id))}
              />
              {categories.map(({id, name, color, timeStart, timeEnd}) => (
                <CheckRow
                  key={id}
                  text={`${timeToFromDisplay(momenttz(timeStart), momenttz(timeEnd))} (${name})`}
                  color={color ? `#${color}` : theme.color.gray3}
                  isChecked={shiftCategoryIds.includes(id)}
                  onPress={() => toggle(id)}
                />
              ))}
            </View>
            <DaysPicker
              weekStart={start}
              selectedDays={days}
              updateSelectedDays={(day, wasSelected) =>
                setDays(wasSelected ? days.filter(other => other !== day) : [...days, day])
              }
            />
          </>
        ) : (
          <NoCategories isLoaded={isLoaded} retry={load} />
        )}
      </ScrollView>
      {categories.length > 0 && <ActionBar text={t('Continue')} isBusy={isBusy} onPress={create} />}
    </View>
  );
};

interface CheckRowProps {
  text: string;
  /** The colour of the category's dot. */
  color?: string;
  /**
   * Drives both the icon and the state that is announced to screen readers.
   */
  isChecked: boolean;
  onPress: () => void;
}

/**
 * Keeps no state; the parent holds the choice. The Select All row passes no colour and therefore
 * has no dot.
 */
const CheckRow = ({text, color, isChecked, onPress}: CheckRowProps) => (
  <Touchable accessibilityRole="checkbox" aria-checked={isChecked} onPress={onPress} style={styles.row}>
    {color && <View style={[styles.dot, {backgroundColor: color}]} />}
    <Text style={styles.text}>{text}</Text>
    <Icon
      name={isChecked ? 'check-square' : 'square'}
      size={24}
      color={isChecked ? theme.color.turquoise : theme.color.gray3}
    />
  </Touchable>
);

/** `isLoaded` is undefined until the service has answered. */
const NoCategories = ({isLoaded, retry}: {isLoaded?: boolean; retry: () => void}) => {
  const {t} = useTranslation();
  // Has to be tested before the next line: undefined is falsy too, and would show the error while
  // the request is still running.
  if (isLoaded === undefined) return <Spinner />;
  if (!isLoaded) return <NotLoadedLine text={t('The shift categories could not be loaded.')} retry={retry} />;
  // Reached only when the service has answered successfully and no active category exists, so a
  // retry is not offered.
  const text = t(
    'No active Shift Category created. Please create the shift in Rostiva desktop app at Settings > Shift Category.',
  );
  return <BaseTipCard type={TipCardType.INFO} text={text} />;
};

/**
 * Inside the category list and `CheckRow`, the name `color` means the category's own colour and
 * hides this one; that is why they write `theme.color`.
 */
const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  screen: {flex: 1},
  content: {gap: spacing.medium, padding: spacing.regular},
  week: {textAlign: 'center', fontFamily: fontFamily.semiBold, fontSize: fontSizes.kilo},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.mini,
    minHeight: 52,
    borderBottomWidth: 1,
    borderColor: color.gray4,
  },
  dot: {width: 16, height: 16, borderRadius: 8},
  text: {flex: 1},
});
