/*
 * Provides samples of the pickers, grouped under names. The pickers leave their values to the
 * caller, so small wrappers hold the state for the samples that can be changed, and the others get
 * `noop` handlers and fixed values. The wrappers for dates and times put the current value into
 * the name given to `Opened`.
 */
import type {TFunction} from 'i18next';
import {useState} from 'react';
import {dateDisplay, momentutc, timeDisplay} from '@/core/dates';
import {noop} from '@/core/values';
import {Opened} from '../kit/Opened';
import {BasePickerField} from './BasePickerField';
import {DatePicker, datePickerStyles} from './DatePicker';
import {DateRangePickerModal, type DatesChange} from './DateRangePickerModal';
import {TimePickerComponent} from './TimePickerComponent';

/**
 * Spreads the whole last change back into the modal, including `focusedInput`, without which a
 * second press could not end a range. Sundays are blocked, so a range across one starts anew at
 * the second press.
 */
const Dates = ({range, bottomText}: {range: boolean; bottomText?: string}) => {
  const [change, setChange] = useState<Partial<DatesChange>>({});
  // The second entry is false for a single date and null or undefined while a range has no end;
  // each of these becomes an empty text in the label.
  const chosen = [range ? change.startDate : change.date, range && change.endDate];
  const label = chosen.map(day => (day ? dateDisplay(day) : '')).join(' ');
  return (
    <Opened name={`${range ? 'Range' : 'One date'} ${label}`}>
      {close => (
        <DateRangePickerModal
          range={range}
          bottomText={bottomText}
          {...change}
          isDateBlocked={day => day.isoWeekday() === 7}
          onDatesChange={setChange}
          confirmRange={noop}
          closeModal={close}
        />
      )}
    </Opened>
  );
};

const Time = () => {
  const [time, setTime] = useState(() => momentutc());
  return (
    <Opened name={`TimePickerComponent ${timeDisplay(time)}`}>
      {close => <TimePickerComponent isVisible date={time} onDateChange={setTime} closeModal={close} />}
    </Opened>
  );
};

const Choice = () => {
  // Null stands for no choice, and is also what the field reports when the choice is cleared.
  const [value, setValue] = useState<string | null>(null);
  const items = {
    annual: {label: 'Annual'},
    sick: {label: 'Sick', disabled: true, disabledFeedback: 'No days left'},
  };
  return (
    <BasePickerField
      clearable
      label="Leave Type"
      items={items}
      selectedValue={value}
      onChange={setValue}
      placeholder="Select"
    />
  );
};

export const pickerSpecimens = {
  BasePickerField: () => (
    <>
      <Choice />
      <BasePickerField isInvalid label="Wrong" items={{a: {label: 'Annual'}}} selectedValue="a" onChange={noop} />
      <BasePickerField disabled label="Off" items={{a: {label: 'Annual'}}} selectedValue="a" onChange={noop} />
    </>
  ),
  // The second sample has no `showDateRangePicker`, which shows the label in its disabled state,
  // and combines two container styles in an array.
  DatePicker: () => (
    <>
      <DatePicker
        dateLabel="04/03/24 - 10/03/24"
        handleDecreaseDate={noop}
        handleIncreaseDate={noop}
        showDateRangePicker={noop}
      />
      <DatePicker
        dateLabel="2024"
        handleDecreaseDate={noop}
        handleIncreaseDate={noop}
        containerStyle={[datePickerStyles.dateLeavePickerContainer, datePickerStyles.flexCenter]}
      />
    </>
  ),
  Pickers: ({t}: {t: TFunction}) => (
    <>
      <Dates range={false} />
      <Dates range bottomText={t('You can only select up to 92 days of duration')} />
      <Time />
    </>
  ),
};
