import type {Moment} from 'moment';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {Divider} from '@/common/Divider';
import {TimePickerComponent} from '@/common/pickers/TimePickerComponent';
import {useTimePicker} from '@/common/pickers/useTimePicker';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {timeDisplay, timeDurationLongDisplay} from '@/core/dates';

export type EARTimeField = 'clockInTime' | 'clockOutTime';

interface TimePickerForEARProps {
  /** The start of the shift. The time dialogs start there while no time is picked. */
  shiftDate: Moment;
  shiftEnd: Moment;
  currentStartTime?: Moment | null;
  currentEndTime?: Moment | null;
  onChange: (field: EARTimeField, time: Moment) => void;
}

/** The fields for the clock-in and clock-out times that an employee asks for. */
export const TimePickerForEAR = ({
  shiftDate,
  shiftEnd,
  currentStartTime,
  currentEndTime,
  onChange,
}: TimePickerForEARProps) => {
  const {t} = useTranslation();
  const picker = useTimePicker<EARTimeField>({
    startTimeFieldName: 'clockInTime',
    endTimeFieldName: 'clockOutTime',
    onChange,
    currentStartTime,
    currentEndTime,
    shift: {start: shiftDate, end: shiftEnd},
  });
  const timeOf = (time: Moment | null | undefined, label: string, open: () => void) => (
    <Touchable accessibilityLabel={`${label} ${timeDisplay(time)}`} onPress={open} style={styles.time}>
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.digits}>{timeDisplay(time)}</Text>
    </Touchable>
  );
  return (
    <View>
      <View style={styles.heading}>
        <Text style={styles.title}>{t('Adjust Time Clock')}</Text>
        <Text>
          {currentStartTime || currentEndTime
            ? timeDurationLongDisplay(currentStartTime ?? {}, currentEndTime ?? {})
            : ''}
        </Text>
      </View>
      <Divider />
      <View style={styles.times}>
        {timeOf(currentStartTime, t('IN'), picker.showStartDateTimePicker)}
        <Text>{t('to')}</Text>
        {timeOf(currentEndTime, t('OUT'), picker.showEndDateTimePicker)}
      </View>
      <Divider />
      <TimePickerComponent
        isVisible={picker.startTimePickerVisible}
        date={currentStartTime ?? shiftDate}
        onDateChange={picker.startTimeOnChange}
        closeModal={picker.hideStartDateTimePicker}
      />
      <TimePickerComponent
        isVisible={picker.endTimePickerVisible}
        date={currentEndTime ?? shiftDate}
        onDateChange={picker.endTimeOnChange}
        closeModal={picker.hideEndDateTimePicker}
      />
    </View>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  heading: {flexDirection: 'row', justifyContent: 'space-between', gap: spacing.mini, marginBottom: spacing.tiny},
  title: {fontFamily: fontFamily.semiBold},
  times: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly'},
  time: {alignItems: 'center', minWidth: 96, padding: spacing.mini},
  label: {fontSize: fontSizes.milli, color: color.gray1},
  digits: {fontFamily: fontFamily.bold, fontSize: fontSizes.mega, color: color.turquoise},
});
