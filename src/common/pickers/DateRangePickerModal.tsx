/*
 * Shows a calendar in a modal for picking either one date or a range. The caller owns the dates:
 * each press reports a complete next state through `onDatesChange`, and the next press is read
 * against what came back as props. A range is confirmed with the OK button, a single date by
 * pressing the backdrop once it has changed.
 */
import type {Moment} from 'moment';
import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet} from 'react-native';
import {getDateKey} from '@/core/dates';
import {RoundedButton} from '../buttons/RoundedButton';
import {BaseModal} from '../modals/BaseModal';
import {modalStyles} from '../modals/modalStyles';
import {Text} from '../Text';
import {theme} from '../theme';
import {Calendar} from './Calendar';

/** Whether the next press sets the start or the end of a range. */
export type FocusedInput = 'startDate' | 'endDate';

/** The dates after a press. Each is the start of a day in the organisation's time zone. */
export interface DatesChange {
  /** The pressed day. */
  date: Moment;
  startDate: Moment;
  /** Null while only the start is picked. */
  endDate: Moment | null;
  /**
   * Has to come back as the prop of the same name, or the next press starts a new range instead of
   * ending this one.
   */
  focusedInput: FocusedInput;
}

interface DateRangePickerModalProps {
  closeModal: () => void;
  /** The caller keeps the dates, and passes them back with `updateModalAction`. */
  onDatesChange: (change: DatesChange) => void;
  confirmRange: () => void;
  /** Whether a range is picked, not one date. */
  range?: boolean;
  date?: Moment | null;
  startDate?: Moment | null;
  endDate?: Moment | null;
  focusedInput?: FocusedInput | null;
  isDateBlocked?: (day: Moment) => boolean;
  bottomText?: string;
}

/**
 * Turns null into undefined, which lets the calendar's default for a missing end apply.
 */
const keyOf = (day?: Moment | null) => (day ? getDateKey(day) : undefined);

/**
 * Walks from `start` to `end`, both included, and stops at the first blocked day. From the 4th to
 * the 6th with the 5th blocked, it stops on the 5th, which is not after the 6th, so the result is
 * false.
 */
const isFree = (start: Moment, end: Moment, isDateBlocked: (day: Moment) => boolean) => {
  const day = start.clone();
  while (day.isSameOrBefore(end) && !isDateBlocked(day)) day.add(1, 'day');
  return day.isAfter(end);
};

export const DateRangePickerModal = ({
  closeModal,
  onDatesChange,
  confirmRange,
  range,
  date,
  startDate,
  endDate,
  focusedInput,
  isDateBlocked = () => false,
  bottomText,
}: DateRangePickerModalProps) => {
  const {t} = useTranslation();
  // Keeps the date from the first render, against which a press on the backdrop tells whether
  // anything has changed.
  const [firstDate] = useState(date);

  const confirm = () => {
    confirmRange();
    closeModal();
  };
  const pick = (day: Moment) => {
    // False unless an end is due. The start is cut to midnight because pressed days are midnights:
    // a start at 09:00 would otherwise make a press on that same day count as earlier.
    const start = focusedInput === 'endDate' && startDate?.clone().startOf('day');
    onDatesChange(
      start && !day.isBefore(start) && isFree(start, day, isDateBlocked)
        ? {date: day, startDate: start, endDate: day, focusedInput: 'startDate'}
        : {date: day, startDate: day, endDate: null, focusedInput: 'endDate'},
    );
  };

  return (
    <BaseModal
      closeModal={closeModal}
      onBackdropPress={!range && keyOf(date) !== keyOf(firstDate) ? confirm : closeModal}
    >
      <ScrollView style={styles.content}>
        {range && (
          <Text role="heading" style={modalStyles.header}>
            {t('Choose Date Range')}
          </Text>
        )}
        <Calendar
          start={keyOf(range ? startDate : date)}
          end={keyOf(range ? endDate : date)}
          isDateBlocked={isDateBlocked}
          onPick={pick}
        />
        {bottomText ? <Text style={[modalStyles.text, styles.bottomText]}>{bottomText}</Text> : null}
      </ScrollView>
      {range && <RoundedButton text={t('OK')} onPress={confirm} style={styles.button} />}
    </BaseModal>
  );
};

const styles = StyleSheet.create({
  content: {flexGrow: 0, flexShrink: 1},
  bottomText: {marginTop: theme.spacing.tiny},
  button: {marginTop: theme.spacing.mini},
});
