import type {Moment} from 'moment';
import {useTranslation} from 'react-i18next';
import {TimeOverride} from '@/common/pickers/TimeOverride';
import {useTimePicker} from '@/common/pickers/useTimePicker';

interface ShiftTimePickerProps {
  currentStartTime: Moment;
  currentEndTime: Moment;
  /** Also called for the end after the start has changed, since a shift lasts a day at most. */
  onChange: (field: 'timeStart' | 'timeEnd', time: Moment) => void;
  /** The heading; "TIMING" by default. */
  label?: string;
  disabled?: boolean;
  /** Marks times that are not saved yet. */
  isChanged?: boolean;
}

/** Chooses the start and the end of a shift, and shows its length. */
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
