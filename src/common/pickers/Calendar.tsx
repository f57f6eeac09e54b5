import type {Moment} from 'moment';
import {createContext, useContext} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import MonthPages from 'react-native-calendars/src/calendar';
import type {DateData} from 'react-native-calendars/src/types';
import {
  dayShortestDisplay,
  getDateKey,
  longDayLongDateDisplay,
  momentFromDateKey,
  momentutc,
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
const Choice = createContext<CalendarProps | undefined>(undefined);

export const Calendar = (props: CalendarProps) => {
  const momenttz = useTypedSelector(makeOrgMomenttz);
  return (
    <Choice value={props}>
      <MonthPages
        initialDate={props.initialDate ?? getDateKey(momenttz())}
        firstDay={1}
        customHeader={MonthHeader}
        dayComponent={Day}
        theme={pageStyle}
      />
    </Choice>
  );
};

interface MonthHeaderProps {
  month: {getFullYear(): number; getMonth(): number};
  addMonth: (months: number) => void;
}

const MonthHeader = ({month, addMonth}: MonthHeaderProps) => {
  const {t} = useTranslation();
  const weekdays = Array.from({length: 7}, (_item, index) => momentutc().isoWeekday(index + 1));
  return (
    <>
      <View style={styles.row}>
        <IconButton name="chevron-left" small accessibilityLabel={t('Previous month')} onPress={() => addMonth(-1)} />
        <Text aria-live="polite" style={styles.month}>
          {monthYearDisplay(momentutc([month.getFullYear(), month.getMonth()]))}
        </Text>
        <IconButton name="chevron-right" small accessibilityLabel={t('Next month')} onPress={() => addMonth(1)} />
      </View>
      <View aria-hidden style={styles.row}>
        {weekdays.map(day => (
          <Text key={day.isoWeekday()} style={styles.weekday}>
            {dayShortestDisplay(day)}
          </Text>
        ))}
      </View>
    </>
  );
};

const Day = ({date, state}: {date?: DateData; state?: string}) => {
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const choice = useContext(Choice);
  if (!date || !choice) return null;
  const {start, end = start, isDateBlocked, onPick} = choice;
  const key = date.dateString;
  const day = momenttz(key);
  const isBlocked = isDateBlocked(day);
  const isChosen = Boolean(start && end && start <= key && key <= end);
  const isToday = key === getDateKey(momenttz());
  return (
    <Touchable
      accessibilityLabel={longDayLongDateDisplay(momentFromDateKey(key))}
      aria-selected={isChosen}
      disabled={isBlocked}
      onPress={() => onPick(day)}
      style={[styles.day, isChosen && styles.chosenDay]}
    >
      <Text
        style={[
          state === 'disabled' && styles.otherMonth,
          isToday && styles.today,
          isBlocked && styles.blocked,
          isChosen && styles.chosen,
        ]}
      >
        {date.day}
      </Text>
    </Touchable>
  );
};

const {color, fontFamily} = theme;
const pageStyle = {weekVerticalMargin: 1};
const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
  month: {fontFamily: fontFamily.semiBold, fontSize: theme.fontSizes.kilo},
  weekday: {flex: 1, textAlign: 'center', fontSize: theme.fontSizes.milli, color: color.gray1},
  day: {alignSelf: 'stretch', height: 44, alignItems: 'center', justifyContent: 'center'},
  chosenDay: {backgroundColor: color.turquoise2},
  otherMonth: {color: color.gray2},
  today: {fontFamily: fontFamily.bold, textDecorationLine: 'underline'},
  blocked: {color: color.gray3, textDecorationLine: 'line-through'},
  chosen: {color: color.black, fontFamily: fontFamily.semiBold},
});
