/*
 * Draws one month as a grid of whole weeks, Monday first, and reports the day that is pressed. The
 * shown month is the only state held here. The chosen days come in as props, so a press becomes
 * visible only once the caller has stored it and passed it back. Days are compared by their keys,
 * and the moments that go to the caller are built anew from those keys in the organisation's time
 * zone.
 */
import type {Moment} from 'moment';
import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {AccessibilityInfo, StyleSheet, View} from 'react-native';
import {
  dayShortestDisplay,
  getDateKey,
  longDayLongDateDisplay,
  momentFromDateKey,
  monthYearDisplay,
  type DateKey,
} from '@/core/dates';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {IconButton} from '../buttons/IconButton';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';

interface CalendarProps {
  /** A day of the month that is shown first. By default it is today. */
  initialDate?: DateKey;
  /** The first and the last chosen day. */
  start?: DateKey;
  end?: DateKey;
  /** Both functions receive a day as its start in the organisation's time zone. */
  isDateBlocked: (day: Moment) => boolean;
  onPick: (day: Moment) => void;
}

/** The Mondays of all weeks in which the month has days. */
const weeksOf = (month: Moment) =>
  Array.from({length: Math.ceil((month.isoWeekday() - 1 + month.daysInMonth()) / 7)}, (_item, index) =>
    month.clone().startOf('isoWeek').add(index, 'weeks'),
  );
/**
 * Each day starts from a fresh clone because moment's `add` changes the object it is called on.
 */
const daysOf = (monday: Moment) => Array.from({length: 7}, (_item, index) => monday.clone().add(index, 'days'));

export const Calendar = ({initialDate, ...choice}: CalendarProps) => {
  const {t} = useTranslation();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  // Runs on the first render only, so a later `initialDate` does not turn the page. `weeksOf`
  // needs the first of the month: from Sunday 31 March 2024 it would count ceil((7 - 1 + 31) / 7)
  // = 6 weeks, beginning on 25 March.
  const [month, setMonth] = useState(() => momentFromDateKey(initialDate ?? getDateKey(momenttz())).startOf('month'));
  // Clones before adding, as `month` is the object held in state. The announcement uses `next`,
  // because `month` keeps its old value until the next render.
  const turn = (months: number) => {
    const next = month.clone().add(months, 'months');
    setMonth(next);
    AccessibilityInfo.announceForAccessibility(monthYearDisplay(next));
  };
  // March 2024 begins on a Friday, so it takes ceil((5 - 1 + 31) / 7) = 5 weeks, from 26 February
  // to 31 March.
  const weeks = weeksOf(month).map(daysOf);
  return (
    <View style={styles.calendar}>
      <View style={styles.row}>
        <IconButton name="chevron-left" small accessibilityLabel={t('Previous month')} onPress={() => turn(-1)} />
        <Text role="status" style={styles.month}>
          {monthYearDisplay(month)}
        </Text>
        <IconButton name="chevron-right" small accessibilityLabel={t('Next month')} onPress={() => turn(1)} />
      </View>
      <View aria-hidden style={styles.row}>
        {weeks[0]?.map(day => (
          <Text key={day.isoWeekday()} style={styles.weekday}>
            {dayShortestDisplay(day)}
          </Text>
        ))}
      </View>
      {weeks.map((days, week) => (
        <View key={week} style={[styles.row, styles.week]}>
          {days.map(day => (
            <Day key={getDateKey(day)} {...choice} date={day} isInMonth={day.isSame(month, 'month')} />
          ))}
        </View>
      ))}
    </View>
  );
};

interface DayProps extends Omit<CalendarProps, 'initialDate'> {
  date: Moment;
  isInMonth: boolean;
}

/**
 * With no `end`, a lone `start` is marked as a range of one day. The default applies to undefined
 * but not to null.
 */
const Day = ({date, isInMonth, start, end = start, isDateBlocked, onPick}: DayProps) => {
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const key = getDateKey(date);
  const day = momenttz(key);
  const isBlocked = isDateBlocked(day);
  // Relies on keys comparing in the order of their days. Both ends are included, and without a
  // `start` no day is chosen.
  const isChosen = Boolean(start && end && start <= key && key <= end);
  const isToday = key === getDateKey(momenttz());
  return (
    <Touchable
      accessibilityLabel={longDayLongDateDisplay(date)}
      aria-selected={isChosen}
      disabled={isBlocked}
      onPress={() => onPick(day)}
      style={[styles.day, isChosen && styles.chosenDay]}
    >
      <Text
        style={[
          !isInMonth && !isToday && styles.otherMonth,
          isToday && styles.today,
          isBlocked && styles.blocked,
          isChosen && styles.chosen,
        ]}
      >
        {date.date()}
      </Text>
    </Touchable>
  );
};

const {color, fontFamily} = theme;
/**
 * On a day's number the later styles win: a blocked today is struck through instead of underlined,
 * and a chosen day is black whatever else applies.
 */
const styles = StyleSheet.create({
  calendar: {paddingHorizontal: 5},
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
  month: {fontFamily: fontFamily.semiBold, fontSize: theme.fontSizes.kilo},
  weekday: {flex: 1, textAlign: 'center', fontSize: theme.fontSizes.milli, color: color.gray1},
  week: {marginVertical: 1},
  day: {flex: 1, height: 44, alignItems: 'center', justifyContent: 'center'},
  chosenDay: {backgroundColor: color.turquoise2},
  otherMonth: {color: color.gray2},
  today: {fontFamily: fontFamily.bold, textDecorationLine: 'underline'},
  blocked: {color: color.gray3, textDecorationLine: 'line-through'},
  chosen: {color: color.black, fontFamily: fontFamily.semiBold},
});
