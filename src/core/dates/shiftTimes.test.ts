import {makeMomentTzConstructor, placeShiftTimes, type Span} from './index';

// The shifts are on Tuesday the 5th. Dialogs return the date that they were opened with, which is mostly that day.
const momenttz = makeMomentTzConstructor('Asia/Singapore');
const at = (text: string) => momenttz(`2024-03-${text}`);
const shown = ({start, end}: Partial<Span>) => [start, end].map(time => time?.format('DD HH:mm') ?? '-').join(' to ');

type Range = readonly [start: string | undefined, end: string | undefined];
const spanOf = ([start, end]: Range): Partial<Span> => ({
  start: start ? at(start) : undefined,
  end: end ? at(end) : undefined,
});
const day = ['05 08:00', '05 17:00'] as const;
const late = ['05 14:00', '05 23:00'] as const;
const night = ['05 22:00', '06 06:00'] as const;
const opening = ['05 06:00', '05 14:00'] as const;

test.each<[what: string, shift: readonly [string, string], picked: Range, expected: string]>([
  ['moved behind the shift', day, ['05 18:00', '05 22:00'], '05 18:00 to 05 22:00'],
  ['moved before the shift', late, ['05 07:00', '05 12:00'], '05 07:00 to 05 12:00'],
  ['from the opening to the closing shift', opening, ['05 19:00', '05 02:00'], '05 19:00 to 06 02:00'],
  ['from the night to the day', night, ['05 09:00', '06 17:00'], '05 09:00 to 05 17:00'],
  ['over midnight', night, ['05 21:50', '05 06:10'], '05 21:50 to 06 06:10'],
  ['only the last hour of a night', night, ['05 05:00', '06 06:00'], '06 05:00 to 06 06:00'],
  ['ten minutes early, before midnight', ['05 00:00', '05 08:00'], ['05 23:50', '05 08:00'], '04 23:50 to 05 08:00'],
  ['late, after midnight', ['05 23:50', '06 08:00'], ['05 00:10', '06 08:00'], '06 00:10 to 06 08:00'],
  ['an end without a start', night, [undefined, '05 05:30'], '- to 06 05:30'],
])('both times %s', (_what, [start, end], picked, expected) => {
  expect(shown(placeShiftTimes(spanOf(picked), {start: at(start), end: at(end)}))).toBe(expected);
});

test.each<[what: string, shift: readonly [string, string], clocked: Range, picked: Range, expected: string]>([
  ['a start behind the end stays on the day', day, ['05 08:05', '05 17:04'], ['05 18:00', undefined], '05 18:00 to -'],
  ['an end before the start too', late, ['05 14:02', '05 23:07'], [undefined, '05 12:00'], '- to 05 12:00'],
  ['overtime until after midnight', day, ['05 08:05', '05 17:04'], [undefined, '05 02:30'], '- to 06 02:30'],
  ['who came for another shift', day, ['05 21:00', '06 07:00'], [undefined, '06 06:30'], '- to 06 06:30'],
  ['and began later', day, ['05 21:00', '06 07:00'], ['05 00:30', undefined], '06 00:30 to -'],
])('with stored times: %s', (_what, [start, end], clocked, picked, expected) => {
  expect(shown(placeShiftTimes(spanOf(picked), {start: at(start), end: at(end)}, spanOf(clocked)))).toBe(expected);
});

test.each([
  ['05 23:50', ['05 00:00', '05 08:00'], '06 00:00 to 06 08:00'],
  ['05 00:10', ['05 22:00', '05 06:00'], '04 22:00 to 05 06:00'],
  ['05 09:05', ['05 09:00', undefined], '05 09:00 to -'],
] as const)('a shift made for a clock-in at %s', (clockIn, picked, expected) => {
  expect(shown(placeShiftTimes(spanOf(picked), {start: at(clockIn), end: at(clockIn)}))).toBe(expected);
});

test('a new shift begins on the day for which it is made', () => {
  expect(shown(placeShiftTimes(spanOf(['05 01:00', '05 00:30'])))).toBe('05 01:00 to 06 00:30');
});
