import type {Moment} from 'moment';
import {useTranslation} from 'react-i18next';
import {TimeOverride} from '@/common/pickers/TimeOverride';
import {useTimePicker} from '@/common/pickers/useTimePicker';

interface ShiftTimePickerProps {
  currentStartTime: Moment;
  currentEndTime: Moment;
  /** After a new start it is told the end too: that stays within the day after it. */
  onChange: (field: 'timeStart' | 'timeEnd', time: Moment) => void;
  /** In place of the form's own. */
  label?: string;
  disabled?: boolean;
  /** Marks times that are not saved yet. */
  isChanged?: boolean;
}

/** When a shift begins and ends, and how long it is. */
export const ShiftTimePicker = ({
  currentStartTime,
  currentEndTime,
  onChange,
  label,
  disabled = false,
  isChanged = false,
}: ShiftTimePickerProps) => {
  const {t} = useTranslation();
  const {startTimeOnChange, endTimeOnChange} = useTimePicker({
    startTimeFieldName: 'timeStart',
    endTimeFieldName: 'timeEnd',
    onChange,
    currentStartTime,
    currentEndTime,
  });
  return (
    <TimeOverride
      headerText={label ?? t('TIMING')}
      startTime={currentStartTime.toISOString()}
      endTime={currentEndTime.toISOString()}
      updateStartTime={startTimeOnChange}
      updateEndTime={endTimeOnChange}
      override={!disabled}
      isInitialStartTimeOverrided={isChanged}
      isInitialEndTimeOverrided={isChanged}
    />
  );
};
