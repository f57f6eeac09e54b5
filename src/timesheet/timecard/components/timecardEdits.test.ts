import {makeMomentTzConstructor} from '@/core/dates';
import {
  getChanges,
  getInitialBreakDurationValue,
  placeEnd,
  placeStart,
  RESET,
  validateEdits,
  type TimecardEdits,
} from './timecardEdits';

const momenttz = makeMomentTzConstructor('Asia/Singapore');
const at = (text: string) => momenttz(`2024-03-${text}`);
const iso = (text: string) => at(text).toISOString();
const shown = (time?: string | null) => time && momenttz(time).format('DD HH:mm');

test.each([
  // the times so far, the picked time, and where it is placed
  ['an end after midnight', placeEnd, {clockIn: iso('05 22:00')}, '05 06:00', '06 06:00'],
  ['a start before midnight', placeStart, {clockOut: iso('06 06:00')}, '06 22:00', '05 22:00'],
  ['the first time of all, at night', placeEnd, {plannedEnd: iso('06 06:00')}, '05 05:30', '06 05:30'],
  [
    'a start that was late for a shift before midnight',
    placeStart,
    {plannedStart: iso('05 23:50')},
    '05 00:20',
    '06 00:20',
  ],
  ['the time that counts anyway', placeStart, {clockIn: iso('05 09:00:41')}, '05 09:00', undefined],
])('%s', (_name, place, times, picked, expected) => {
  expect(shown(place(at(picked), {}, times, momenttz))).toBe(expected);
});

test('after a time was removed, a newly picked time stays on its day', () => {
  const times = {clockIn: iso('05 09:00'), clockOut: iso('05 17:00')};
  expect(shown(placeStart(at('05 18:00'), RESET, times, momenttz))).toBe('05 18:00');
  expect(shown(placeEnd(at('05 08:00'), RESET, times, momenttz))).toBe('05 08:00');
});

test.each([
  [{clockedBreakDuration: 47.8, breakDuration: 30}, true, '30'],
  [{clockedBreakDuration: 47.8, breakDuration: 30}, false, '47'],
  [{clockedBreakDuration: 47.8, breakDuration: 30, breakDurationOverride: 0}, false, '0'],
  [{}, false, '0'],
])('the break of %j, rounded: %s', (record, isRounded, expected) => {
  expect(getInitialBreakDurationValue(record, isRounded)).toBe(expected);
});

const stored = {
  times: {clockIn: iso('05 09:00'), clockOut: null},
  breakTime: '30',
  isBreakFixed: true,
  tagIds: ['a', 'b'],
  note: null,
};
const sentOf = (edits: TimecardEdits) =>
  Object.entries(getChanges(edits, stored))
    .filter(([, isChanged]) => isChanged)
    .map(([name]) => name);

test.each([
  [{}, []],
  // typed, and typed back
  [{breakTime: '30', note: '', tagIds: ['b', 'a']}, []],
  // the service has saved it already, but its answer was lost
  [{start: '2024-03-05T01:00:00Z'}, []],
  [{breakTime: '45', note: 'late', tagIds: ['a']}, ['breakDurationChanged', 'specialTagsChanged', 'noteChanged']],
  [RESET, ['startOverrideChanged', 'breakDurationReset', 'breakDurationChanged', 'specialTagsChanged']],
])('%j changes %j', (edits, expected) => expect(sentOf(edits)).toEqual(expected));

test.each([
  [{end: iso('05 17:00')}, undefined],
  [{breakTime: 'abc'}, 'Break time has to be a number'],
  [{breakTime: '-5'}, 'Break time cannot be a negative number'],
  // the clock-in was taken away on this screen
  [{...RESET, end: iso('05 17:00')}, 'Cannot create clock out without clock in'],
])('%j is refused: %s', (edits, message) => expect(validateEdits(edits, stored)).toBe(message));
