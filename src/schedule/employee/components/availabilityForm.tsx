import type {Moment} from 'moment';
import {useState, type ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {CheckBox} from '@/common/forms/CheckBox';
import {useCloseForm} from '@/common/hooks/navigation';
import {useEdits} from '@/common/hooks/useEdits';
import {ActionBar} from '@/common/layout/ActionBar';
import {KeyboardScreen} from '@/common/layout/KeyboardScreen';
import {TimeOverride} from '@/common/pickers/TimeOverride';
import {theme} from '@/common/theme';

// Parts that the screens for new and for stored availabilities share.

interface Hours {
  start: Moment;
  end: Moment;
}

/** The end keeps its time of day: on the start's day, or on the next one when it would not come after the start. */
const placeEnd = (start: Moment, {end}: Pick<Hours, 'end'>) => {
  const placed = start.clone().set({hour: end.hour(), minute: end.minute(), second: 0, millisecond: 0});
  return placed.isAfter(start) ? placed : placed.add(1, 'day');
};

/** The hours of an availability on `day`. The picked ones come back when "all day" is unticked. */
export const useAvailabilityHours = (day: Moment, stored: Hours) => {
  const wholeDay = {start: day.clone().startOf('day'), end: day.clone().endOf('day').startOf('minute')};
  const {form: picked, change} = useEdits({
    ...stored,
    isAllDay: stored.start.isSame(wholeDay.start, 'minute') && stored.end.isSame(wholeDay.end, 'minute'),
  });
  const {isAllDay} = picked;
  const {start, end} = isAllDay ? wholeDay : picked;
  const timeOfDay = (time: Moment) => ({hour: time.hour(), minute: time.minute()});
  return {
    start,
    end,
    isAllDay,
    toggleAllDay: () => change({isAllDay: !isAllDay}),
    pickStart: (time: Moment) => change({start: time, end: placeEnd(time, picked)}),
    pickEnd: (time: Moment) => change({start: picked.start, end: placeEnd(picked.start, {end: time})}),
    availabilityRange: {start: timeOfDay(start), end: timeOfDay(end)},
  };
};

export const HoursFields = ({hours}: {hours: ReturnType<typeof useAvailabilityHours>}) => {
  const {t} = useTranslation();
  const {start, end, isAllDay, toggleAllDay, pickStart, pickEnd} = hours;
  return (
    <View>
      <TimeOverride
        headerText={t('Time')}
        startTime={start.toISOString()}
        endTime={end.toISOString()}
        updateStartTime={pickStart}
        updateEndTime={pickEnd}
        override={!isAllDay}
      />
      <CheckBox checked={isAllDay} onPress={toggleAllDay} label={t("I'm available all day")} />
    </View>
  );
};

interface AvailabilityScreenProps {
  buttonText: string;
  isReady: boolean;
  /** Returns whether the service has saved the availability. */
  save: () => Promise<boolean>;
  children: ReactNode;
}

/** Stays open, with all that was filled in, until the availability is saved. */
export const AvailabilityScreen = ({buttonText, isReady, save, children}: AvailabilityScreenProps) => {
  const close = useCloseForm();
  const [isSending, setIsSending] = useState(false);
  const submit = async () => {
    setIsSending(true);
    if (await save()) close();
    setIsSending(false);
  };
  return (
    <View style={styles.screen}>
      <KeyboardScreen isSending={isSending}>{children}</KeyboardScreen>
      <ActionBar text={buttonText} disabled={isSending || !isReady} onPress={() => void submit()} />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: theme.color.white},
});
