/*
 * Lays out one day as a narrow date column, with weekday above day number, and its cards in the
 * remaining width. The date comes in as a key and is turned into a moment just for display.
 */
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {dayOfDateDisplay, dayShortDisplay, momentFromDateKey, type DateKey} from '@/core/dates';

/** A day of a list, with its cards beside it. */
export const DayRow = ({date, children}: {date: DateKey; children: ReactNode}) => {
  const day = momentFromDateKey(date);
  return (
    <View style={styles.row}>
      <View style={styles.date}>
        <Text style={styles.weekday}>{dayShortDisplay(day)}</Text>
        <Text style={styles.day}>{dayOfDateDisplay(day)}</Text>
      </View>
      <View style={styles.cards}>{children}</View>
    </View>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
/**
 * The fixed width of `date` lines the cards up across rows, however wide the weekday is, and
 * `flex: 1` gives `cards` the rest.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: spacing.mini, paddingVertical: spacing.tiny, paddingHorizontal: spacing.mini},
  date: {width: 40, alignItems: 'center', paddingTop: spacing.mini},
  weekday: {fontSize: fontSizes.milli, color: color.gray1},
  day: {fontFamily: fontFamily.bold, fontSize: fontSizes.giga},
  cards: {flex: 1, gap: spacing.tiny},
});
