import type {Moment} from 'moment';
import {useCallback, useState} from 'react';
import {endTimeDaySpanCheck} from '@/core/dates';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {useTypedSelector} from '../hooks/useTypedSelector';

const useVisibility = () => {
  const [isVisible, setIsVisible] = useState(false);
  const show = useCallback(() => setIsVisible(true), []);
  const hide = useCallback(() => setIsVisible(false), []);
  return [isVisible, show, hide] as const;
};

interface TimePickerOptions<Field extends string> {
  startTimeFieldName: Field;
  endTimeFieldName: Field;
  /** Sets a field of the form. */
  onChange: (field: Field, time: Moment) => void;
  currentStartTime?: Moment | null;
  currentEndTime?: Moment | null;
}

/** Sets the start and end time of a form. The end always lies within a day after the start. */
export const useTimePicker = <Field extends string>({
  startTimeFieldName,
  endTimeFieldName,
  onChange,
  currentStartTime,
  currentEndTime,
}: TimePickerOptions<Field>) => {
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const [startTimePickerVisible, showStartDateTimePicker, hideStartDateTimePicker] = useVisibility();
  const [endTimePickerVisible, showEndDateTimePicker, hideEndDateTimePicker] = useVisibility();

  const setEnd = (start: Moment | null | undefined, end: Moment) =>
    onChange(endTimeFieldName, start ? endTimeDaySpanCheck(momenttz(start), momenttz(end)) : momenttz(end));
  const startTimeOnChange = (picked: Moment) => {
    onChange(startTimeFieldName, momenttz(picked));
    if (currentEndTime) setEnd(picked, currentEndTime);
  };
  const endTimeOnChange = (picked: Moment) => setEnd(currentStartTime, picked);

  return {
    startTimePickerVisible,
    showStartDateTimePicker,
    hideStartDateTimePicker,
    startTimeOnChange,
    endTimePickerVisible,
    showEndDateTimePicker,
    hideEndDateTimePicker,
    endTimeOnChange,
  };
};
