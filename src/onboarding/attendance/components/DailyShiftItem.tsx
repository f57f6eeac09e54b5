/*
 * Lays out one day of the fixed week in the columns that the heading also uses. It holds no state:
 * both fields report through the same `onChange`, which names the day and the field that changed.
 * The break stays locked until the day has a start or an end; either one opens it.
 */
import type {Moment} from 'moment';
import {StyleSheet, View} from 'react-native';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import type {Day} from '@/model/shiftRules';
import {DailyShiftBreakTimeField} from './DailyShiftBreakTimeField';
import {dailyShiftColumns} from './dailyShiftColumns';
import {getDayShortName, type DailyShift} from './dailyShifts';
import {DailyShiftTimePicker} from './DailyShiftTimePicker';

interface DailyShiftItemProps extends DailyShift {
  day: Day;
  /**
   * `value` is a Moment for the two times and text for the break, though the type doesn't tie it
   * to `field`.
   */
  onChange: (day: Day, field: keyof DailyShift, value: Moment | string) => void;
}

/** The row of one day: its working hours and its break. */
export const DailyShiftItem = ({day, startTime, endTime, breakDuration, onChange}: DailyShiftItemProps) => (
  <View style={[dailyShiftColumns.row, styles.row]}>
    <Typography.LabelS color={theme.color.navy} style={[dailyShiftColumns.day, styles.day]}>
      {getDayShortName(day)}
    </Typography.LabelS>
    <View style={dailyShiftColumns.timing}>
      <DailyShiftTimePicker day={day} currentStartTime={startTime} currentEndTime={endTime} onChange={onChange} />
    </View>
    <View style={dailyShiftColumns.breakTime}>
      <DailyShiftBreakTimeField day={day} value={breakDuration} onChange={onChange} disabled={!startTime && !endTime} />
    </View>
  </View>
);

/**
 * The line height equals the minimum height of the time fields, 44, so the name stays level with
 * them when a note appears underneath.
 */
const styles = StyleSheet.create({
  row: {paddingVertical: theme.spacing.tiny, borderBottomWidth: 1, borderBottomColor: theme.color.gray4},
  day: {lineHeight: 44},
});
