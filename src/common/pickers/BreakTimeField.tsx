import type {Moment} from 'moment';
import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {isSameDate, timeDisplay, type OrgMomenttz} from '@/core/dates';
import {getInteger} from '@/core/values';
import {
  fixBreak,
  getEndOneDayAfterStart,
  getStartWithinDates,
  type ShiftWithBreak,
} from '@/store/schedule/shifts/shiftBreaks';
import {CheckBox} from '../forms/CheckBox';
import {FramedInput} from '../forms/FramedInput';
import {Icon} from '../Icon';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';
import {Typography} from '../Typography';
import {TimePickerComponent} from './TimePickerComponent';

/** Sets a field of the form: the length as a text, a time of the break, or whether the break has fixed times. */
type Change = (field: string, value: string | boolean | Moment) => void;

interface BreakTimeFieldProps {
  /** The length in minutes, as typed. */
  breakTime: string;
  onChange: Change;
  momenttz: OrgMomenttz;
  /** Whether the break has a fixed start and end. */
  isScheduledBreak?: boolean;
  /** The times of the shift or slot, and of its break. Without them only the length can be set. */
  shift?: ShiftWithBreak;
  /** Writes the length to the field `overrideFieldName` instead of "breakTime". */
  override?: boolean;
  overrideFieldName?: string;
  disabled?: boolean;
  /** Draws a narrow frame, with room for something beside it. */
  isGray?: boolean;
}

/** A field for the unpaid break of a shift, a slot or an attendance. The form checks what was entered. */
export const BreakTimeField = ({
  breakTime,
  onChange,
  momenttz,
  isScheduledBreak = false,
  shift,
  override,
  overrideFieldName,
  disabled = false,
  isGray = false,
}: BreakTimeFieldProps) => {
  const {t} = useTranslation();
  const durationField = (override && overrideFieldName) || 'breakTime';
  const isEditable = !disabled && !isScheduledBreak;
  /** The length before the box was ticked, and the end that the break got by it. */
  const [ticked, setTicked] = useState<{length: string; end: Moment}>();

  const type = (text: string) => {
    if (shift && !isScheduledBreak) {
      const minutes = Number.parseInt(text, 10) || 0;
      onChange('breakTimeEnd', momenttz(shift.breakTimeStart).add(minutes, 'minutes'));
    }
    onChange(durationField, text);
  };
  const toggle = (held: ShiftWithBreak, isScheduled: boolean) => {
    onChange('isScheduledBreak', isScheduled);
    if (isScheduled) {
      const {breakTimeStart, breakTimeEnd, breakTime: length} = fixBreak(momenttz, {...held, breakTime});
      onChange('breakTimeStart', breakTimeStart);
      onChange('breakTimeEnd', breakTimeEnd);
      onChange(durationField, length);
      setTicked({length: breakTime, end: breakTimeEnd});
      // whoever has ticked it by mistake gives nobody an unpaid break
    } else if (ticked?.end === held.breakTimeEnd) onChange(durationField, ticked.length);
  };
  return (
    <View style={styles.field}>
      <Typography.LabelM color={theme.color.gray1}>{t('UNPAID BREAK')}</Typography.LabelM>
      <View style={styles.row}>
        <FramedInput
          accessibilityLabel={t('UNPAID BREAK')}
          inputMode="numeric"
          value={breakTime}
          onChangeText={type}
          editable={isEditable}
          style={[styles.input, isGray && styles.narrow]}
          textStyle={!isEditable && styles.off}
        />
        <Text>{t('min')}</Text>
      </View>
      {shift && (
        <CheckBox
          checked={isScheduledBreak}
          disabled={disabled}
          label={t('Set Start & End')}
          onPress={isScheduled => toggle(shift, isScheduled)}
        />
      )}
      {shift && isScheduledBreak && (
        <BreakTimeStartEndPicker
          {...{momenttz, disabled, onChange, durationField}}
          timeStart={shift.timeStart}
          timeEnd={shift.timeEnd}
          start={momenttz(shift.breakTimeStart)}
          end={momenttz(shift.breakTimeEnd)}
        />
      )}
    </View>
  );
};

interface BreakTimeStartEndPickerProps {
  timeStart: Moment;
  timeEnd: Moment;
  /** The times of the break. */
  start: Moment;
  end: Moment;
  durationField: string;
  momenttz: OrgMomenttz;
  disabled: boolean;
  onChange: Change;
}

/** Sets the start and end of a scheduled break, which also sets its length. */
const BreakTimeStartEndPicker = ({
  timeStart,
  timeEnd,
  start,
  end,
  durationField,
  momenttz,
  disabled,
  onChange,
}: BreakTimeStartEndPickerProps) => {
  const {t} = useTranslation();
  const setEnd = (newStart: Moment, picked: Moment) => {
    const placed = getEndOneDayAfterStart(newStart, picked);
    const minutes = getInteger(placed.diff(newStart, 'minutes', true));
    // a break that ends when it starts has no length, not that of a whole day
    const isNone = minutes === 24 * 60;
    onChange('breakTimeEnd', isNone ? newStart.clone() : placed);
    onChange(durationField, String(isNone ? 0 : minutes));
  };
  const setStart = (picked: Moment) => {
    const placed = getStartWithinDates(picked, momenttz(timeStart), momenttz(timeEnd));
    onChange('breakTimeStart', placed);
    setEnd(placed, end);
  };
  return (
    <View style={styles.row}>
      <BreakTimePicker label={t('Start')} time={start} disabled={disabled} onDateChange={setStart} />
      <Text style={styles.off}>-</Text>
      <BreakTimePicker label={t('End')} time={end} disabled={disabled} onDateChange={picked => setEnd(start, picked)} />
      {!isSameDate(start, end) && <Text>(+1)</Text>}
    </View>
  );
};

interface BreakTimePickerProps {
  label: string;
  time: Moment;
  disabled: boolean;
  onDateChange: (picked: Moment) => void;
}

const BreakTimePicker = ({label, time, disabled, onDateChange}: BreakTimePickerProps) => {
  const [isVisible, setIsVisible] = useState(false);
  const text = timeDisplay(time);
  return (
    <>
      <Touchable
        accessibilityLabel={`${label} ${text}`}
        disabled={disabled}
        onPress={() => setIsVisible(true)}
        style={styles.time}
      >
        <Text style={[styles.digits, disabled && styles.off]}>{text}</Text>
        <Icon name="clock" size={18} color={theme.color.gray2} />
      </Touchable>
      <TimePickerComponent
        isVisible={isVisible}
        date={time}
        onDateChange={onDateChange}
        closeModal={() => setIsVisible(false)}
      />
    </>
  );
};

const {color, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  field: {gap: spacing.tiny},
  row: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.tiny},
  input: {width: 110},
  narrow: {width: 80, borderColor: color.gray4},
  off: {color: color.gray2},
  time: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.tiny,
    minHeight: 44,
    paddingHorizontal: spacing.mini,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: color.gray3,
  },
  digits: {fontSize: fontSizes.kilo},
});
