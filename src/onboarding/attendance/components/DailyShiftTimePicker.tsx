/*
 * Shows a day's start and end as two buttons, each of which opens a time picker. A time that isn't
 * set is drawn as a greyed proposal, 09:00 or 18:00, and the parent's state stays empty until the
 * picker reports a time. That time goes up with the day and the field name, and comes back as a
 * prop. The only state held here is whether each picker is open.
 */
import type {Moment} from 'moment';
import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {TimePickerComponent} from '@/common/pickers/TimePickerComponent';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {Typography} from '@/common/Typography';
import {HHMM_FORMAT} from '@/core/dates';
import type {Day} from '@/model/shiftRules';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {getDayShortName} from './dailyShifts';

interface TimeFieldProps {
  label: string;
  time?: Moment;
  /** The hour that is proposed while no time is set. */
  usualHour: number;
  /**
   * True when the day's other time is set and this one isn't. With neither set the day is free,
   * and nothing is marked.
   */
  isMissing: boolean;
  onChange: (time: Moment) => void;
}

const TimeField = ({label, time, usualHour, isMissing, onChange}: TimeFieldProps) => {
  const {t} = useTranslation();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const [isOpen, setIsOpen] = useState(false);
  // Built on the organisation's clock, not the phone's, so the proposal is in the same zone as the
  // times read from the stored rules. With `usualHour` 18 it is today at 18:00.
  const usual = momenttz().startOf('day').hour(usualHour);
  const text = (time ?? usual).format(HHMM_FORMAT);
  // The accessibility label includes the time only when one is set, so that a screen reader
  // doesn't announce the proposal as a choice.
  return (
    <View style={styles.field}>
      <Touchable
        accessibilityLabel={time ? `${label} ${text}` : label}
        onPress={() => setIsOpen(true)}
        style={[styles.frame, isMissing && styles.missing]}
      >
        <Text style={!time && styles.placeholder}>{text}</Text>
      </Touchable>
      {isMissing && <Text style={styles.note}>{t('This field is required')}</Text>}
      <TimePickerComponent
        isVisible={isOpen}
        date={time ?? usual}
        onDateChange={onChange}
        closeModal={() => setIsOpen(false)}
      />
    </View>
  );
};

interface DailyShiftTimePickerProps {
  day: Day;
  currentStartTime?: Moment;
  currentEndTime?: Moment;
  onChange: (day: Day, field: 'startTime' | 'endTime', time: Moment) => void;
}

/** The start and the end of one day's shift. If only one of them is set, the other is marked as missing. */
export const DailyShiftTimePicker = ({day, currentStartTime, currentEndTime, onChange}: DailyShiftTimePickerProps) => {
  const {t} = useTranslation();
  // Both labels start with the day, because "Start" and "End" recur in every row and would sound
  // alike without it.
  const name = getDayShortName(day);
  return (
    <View style={styles.times}>
      <TimeField
        label={`${name} ${t('Start')}`}
        time={currentStartTime}
        usualHour={9}
        isMissing={Boolean(currentEndTime && !currentStartTime)}
        onChange={time => onChange(day, 'startTime', time)}
      />
      <Typography.BodyS style={styles.to}>{t('to')}</Typography.BodyS>
      <TimeField
        label={`${name} ${t('End')}`}
        time={currentEndTime}
        usualHour={18}
        isMissing={Boolean(currentStartTime && !currentEndTime)}
        onChange={time => onChange(day, 'endTime', time)}
      />
    </View>
  );
};

const {color, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  times: {flexDirection: 'row', justifyContent: 'center', gap: spacing.tiny},
  field: {width: 84, flexShrink: 1},
  frame: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: color.gray3,
  },
  missing: {borderColor: color.red},
  placeholder: {color: color.gray2},
  note: {fontSize: fontSizes.nano, color: color.red},
  to: {lineHeight: 44},
});
