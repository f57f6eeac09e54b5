/*
 * Tests the pickers against an app whose organisation is in Tokyo and whose clock stands still.
 * The hook for a start and an end is run by itself, while the list, the time dialog and the
 * calendar are rendered and pressed as a user would. Callbacks write to a form object or a log, so
 * that the tests can check both what was reported and in which order.
 */
import {act, fireEvent, renderHook, screen} from '@testing-library/react-native';
import type {Moment} from 'moment';
import {useState} from 'react';
import {makeMomentTzConstructor} from '@/core/dates';
import * as toasts from '@/core/toast';
import {showOrgDetails} from '@/store/profile/actions';
import {openApp, type App} from '@/testing/openApp';
import {dontSee, press, tapBackdrop} from '@/testing/screen';
import {BasePickerField} from './BasePickerField';
import {DateRangePickerModal, type DatesChange} from './DateRangePickerModal';
import {TimePickerComponent} from './TimePickerComponent';
import {useTimePicker} from './useTimePicker';

const timezone = 'Asia/Tokyo';
const momenttz = makeMomentTzConstructor(timezone);

let app: App;
beforeEach(() => {
  // It is 12:00 on 4 March in Tokyo, so the calendar opens on March 2024.
  jest.useFakeTimers({now: new Date('2024-03-04T03:00Z')});
  app = openApp();
  // The zone has to be in the store before anything is shown, as the components read it from
  // there.
  app.dispatch(showOrgDetails.success({timezone}));
});
afterEach(() => jest.useRealTimers());

/**
 * Includes the day and the offset, so that a time moved to another day or zone fails the
 * comparison. A missing time gives undefined.
 */
const shown = (time?: Moment | null) => time?.format('DD HH:mm Z');

describe('a start and an end', () => {
  // Each row holds the start and end before the pick, the side that is picked, the picked time and
  // the fields expected afterwards. In the last row the start moves from 22:00 to 05:00, so an end
  // at 06:00 no longer belongs to the next day and goes from the 5th back to the 4th.
  test.each([
    [
      'an end before the start is on the next day',
      '2024-03-04T22:00',
      null,
      'end',
      '2024-03-04T06:00',
      {end: '05 06:00 +09:00'},
    ],
    ['an end without a start stays', null, null, 'end', '2024-03-04T06:00', {end: '04 06:00 +09:00'}],
    [
      'an earlier start takes the end back to its day',
      '2024-03-04T22:00',
      '2024-03-05T06:00',
      'start',
      '2024-03-04T05:00',
      {start: '04 05:00 +09:00', end: '04 06:00 +09:00'},
    ],
  ])('%s', (_name, start, end, field, picked, expected) => {
    const form: Record<string, string | undefined> = {};
    const {result} = renderHook(
      () =>
        useTimePicker({
          startTimeFieldName: 'start',
          endTimeFieldName: 'end',
          onChange: (name, time) => void (form[name] = shown(time)),
          currentStartTime: start ? momenttz(start) : null,
          currentEndTime: end ? momenttz(end) : null,
        }),
      {wrapper: app.Providers},
    );
    result.current[field === 'start' ? 'startTimeOnChange' : 'endTimeOnChange'](momenttz(picked));
    // The form starts empty, so a time reported for a side that is not expected makes this fail.
    expect(form).toEqual(expected);
  });
});

test('a list tells which item is chosen, why one can’t be, and lets the choice be cleared', () => {
  const toast = jest.spyOn(toasts, 'showToast');
  const onChange = jest.fn();
  const items = {al: {label: 'Annual'}, mc: {label: 'Medical', disabled: true, disabledFeedback: 'No days left'}};
  app.show(<BasePickerField clearable label="Type" items={items} selectedValue="al" onChange={onChange} />);
  press('Type, Annual');
  screen.getByRole('radio', {name: 'Annual', checked: true});
  // Pressing the disabled item must give its reason in a toast and leave the choice alone.
  fireEvent.press(screen.getByRole('radio', {name: 'Medical', disabled: true}));
  expect(toast).toHaveBeenCalledWith('No days left');
  expect(onChange).not.toHaveBeenCalled();
  press('Clear Selection');
  expect(onChange).toHaveBeenCalledWith(null);
  dontSee('Medical');
});

// 'close' comes first because the dialog closes before it reports. The picked 07:05 stays on the
// 4th, the day of the given 22:30.
test.each([
  ['OK', ['close', '04 07:05 +09:00']],
  ['Cancel', ['close']],
])('the time dialog on the organisation clock: %s', (button, expected) => {
  const log: unknown[] = [];
  app.show(
    <TimePickerComponent
      isVisible
      date={momenttz('2024-03-04T22:30')}
      onDateChange={picked => log.push(shown(picked))}
      closeModal={() => log.push('close')}
    />,
  );
  fireEvent(screen.getByLabelText('Hour'), 'change', {target: {value: '7'}});
  fireEvent(screen.getByLabelText('Minute'), 'change', {target: {value: '5'}});
  press(button);
  expect(log).toEqual(expected);
});

describe('the calendar', () => {
  // Shared by the tests below and emptied before each, because the callbacks of `Screen` keep
  // writing to this same array.
  const log: string[] = [];
  const Screen = ({range = false, blocked = ''}) => {
    // The date is in February while the calendar opens on March, so that a press on the 5th
    // changes only the month.
    const [dates, setDates] = useState<Partial<DatesChange>>({date: momenttz('2024-02-05')});
    return (
      <DateRangePickerModal
        {...dates}
        range={range}
        isDateBlocked={day => day.format('DD') === blocked}
        onDatesChange={change => {
          // A missing end becomes empty text, so a range with only a start ends in ' to '.
          log.push([change.startDate, change.endDate].map(shown).join(' to '));
          setDates(change);
        }}
        confirmRange={() => log.push('confirm')}
        closeModal={() => log.push('close')}
      />
    );
  };
  const tap = (...days: string[]) => days.forEach(day => press(`${day} Mar 24`));
  const pressBackdrop = () => {
    act(() => jest.advanceTimersByTime(300));
    tapBackdrop();
  };

  beforeEach(() => void log.splice(0));

  test('takes a range in two taps', () => {
    app.show(<Screen range />);
    tap('Monday, 04', 'Wednesday, 06');
    expect(log).toEqual(['04 00:00 +09:00 to ', '04 00:00 +09:00 to 06 00:00 +09:00']);
    // The 4th and 6th were tapped, and the 5th between them counts as selected too.
    expect(screen.getAllByRole('button', {selected: true})).toHaveLength(3);
    pressBackdrop();
    press('OK');
    // The backdrop closes a range without confirming it, while OK confirms first. Both can be
    // tried in turn because `closeModal` only writes to the log and leaves the dialog on screen.
    expect(log.slice(2)).toEqual(['close', 'confirm', 'close']);
  });

  // In both rows the second tap cannot end the range, so the second log entry must again have a
  // start but no end.
  test.each([
    ['before the start', '', ['Wednesday, 06', 'Monday, 04']],
    ['behind a blocked day', '05', ['Monday, 04', 'Wednesday, 06']],
  ])('starts anew at a tap %s', (_name, blocked, days) => {
    app.show(<Screen range blocked={blocked} />);
    tap(...days);
    expect(log[1]).toMatch(/ to $/);
  });

  test('turns its pages, each with whole weeks', () => {
    app.show(<Screen />);
    // The names of days end in a two-digit year, which keeps the arrow buttons out of the list.
    const days = () =>
      screen.getAllByRole('button', {name: / \d\d$/}).map(({props}) => String(props.accessibilityLabel));
    const edges = () => [days()[0], days().at(-1)];
    expect(edges()).toEqual(['Monday, 26 Feb 24', 'Sunday, 31 Mar 24']);
    press('Previous month');
    press('Previous month');
    press('Previous month');
    // Three pages back from March 2024 is December 2023, so this also crosses a year.
    expect(edges()).toEqual(['Monday, 27 Nov 23', 'Sunday, 31 Dec 23']);
  });

  test('lets no blocked day be tapped', () => {
    app.show(<Screen blocked="05" />);
    tap('Tuesday, 05');
    expect(log).toEqual([]);
  });

  test('confirms a single date only when it has changed, even if only its month has', () => {
    app.show(<Screen />);
    pressBackdrop();
    tap('Tuesday, 05');
    pressBackdrop();
    // The first press on the backdrop only closes, as nothing has changed. `expect.anything()`
    // stands for the entry of the tap, after which the backdrop confirms and then closes.
    expect(log).toEqual(['close', expect.anything(), 'confirm', 'close']);
  });
});
