import type {Moment} from 'moment';
import {useCallback, useState} from 'react';
import {placeShiftTimes, type Span} from '@/core/dates';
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
  /** The shift for which the times are. Without it the start stays on its day, as in a form that makes a shift. */
  shift?: Span;
}

/** Sets the start and end time of a form. The end always lies within a day after the start. */
export const useTimePicker = <Field extends string>({
  startTimeFieldName,
  endTimeFieldName,
  onChange,
  currentStartTime,
  currentEndTime,
  shift,
}: TimePickerOptions<Field>) => {
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const [startTimePickerVisible, showStartDateTimePicker, hideStartDateTimePicker] = useVisibility();
  const [endTimePickerVisible, showEndDateTimePicker, hideEndDateTimePicker] = useVisibility();

  const momentOf = (time?: Moment | null) => (time ? momenttz(time) : undefined);
  const startTimeOnChange = (picked: Moment) => {
    const {start, end} = placeShiftTimes({start: momentOf(picked), end: momentOf(currentEndTime)}, shift);
    if (start) onChange(startTimeFieldName, start);
    if (end) onChange(endTimeFieldName, end);
  };
  const endTimeOnChange = (picked: Moment) => {
    const {end} = placeShiftTimes({start: momentOf(currentStartTime), end: momentOf(picked)}, shift);
    if (end) onChange(endTimeFieldName, end);
  };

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
