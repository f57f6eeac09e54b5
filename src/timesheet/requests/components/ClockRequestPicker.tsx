import type {Moment} from 'moment';
import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {TimePickerComponent} from '@/common/pickers/TimePickerComponent';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {dateDiffDisplay, placeShiftTimes, timeDisplay, type Span} from '@/core/dates';

/** The times of a new shift. Each is missing until the manager picks it. */
export type NewShiftTimes = Partial<Span>;
interface ClockRequestPickerProps extends NewShiftTimes {
  /** The time at which the dialogs start. */
  clockIn: Moment;
  onChange: (times: NewShiftTimes) => void;
}

/** Picks the start and end of a new shift, which lies around the clock-in. */
export const ClockRequestPicker = ({clockIn, start, end, onChange}: ClockRequestPickerProps) => {
  const {t} = useTranslation();
  const [picked, setPicked] = useState<'start' | 'end'>();
  const pick = (time: Moment) =>
    onChange(placeShiftTimes({start, end, [picked ?? 'start']: time}, {start: clockIn, end: clockIn}));
  const timeOf = (side: 'start' | 'end', label: string, time?: Moment) => (
    <Touchable
      accessibilityLabel={`${label} ${timeDisplay(time)}`}
      onPress={() => setPicked(side)}
      style={styles.column}
    >
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.time}>{timeDisplay(time)}</Text>
    </Touchable>
  );
  return (
    <View style={styles.row}>
      {timeOf('start', t('FROM'), start)}
      {timeOf('end', t('TO'), end)}
      <Text style={styles.nextDay}>{start && end ? dateDiffDisplay(start, end) : ''}</Text>
      <TimePickerComponent
        isVisible={picked !== undefined}
        date={(picked === 'end' ? end : undefined) ?? start ?? clockIn}
        onDateChange={pick}
        closeModal={() => setPicked(undefined)}
      />
    </View>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'flex-end', gap: spacing.small},
  column: {gap: spacing.micro},
  label: {fontSize: fontSizes.milli, fontFamily: fontFamily.bold},
  time: {
    minWidth: 90,
    paddingVertical: spacing.mini,
    textAlign: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: color.gray3,
    fontSize: fontSizes.kilo,
    fontFamily: fontFamily.semiBold,
    color: color.turquoise,
  },
  nextDay: {minWidth: 32, paddingVertical: spacing.mini},
});
