import {makeMomentTzConstructor} from '@/core/dates';
import {
  getChanges,
  getInitialBreakDurationValue,
  pickTime,
  RESET,
  validateEdits,
  type TimecardEdits,
} from './timecardEdits';

const momenttz = makeMomentTzConstructor('Asia/Singapore');
const at = (text: string) => momenttz(`2024-03-${text}`);
const iso = (text: string) => at(text).toISOString();
const shown = (time?: string | null) => time && momenttz(time).format('DD HH:mm');

describe('picked times', () => {
  // a Tuesday from 08:00 to 17:00
  const times = {
    clockIn: iso('05 08:05:41'),
    clockOut: iso('05 17:04'),
    plannedStart: iso('05 08:00'),
    plannedEnd: iso('05 17:00'),
  };
  const pick = (picks: readonly (readonly ['start' | 'end', string])[], first: TimecardEdits = {}) => {
    const edits = picks.reduce((held, [side, time]) => pickTime({[side]: at(time)}, held, times, momenttz), first);
    const message = validateEdits(edits, {times, breakTime: '0', tagIds: []});
    return [shown(edits.start), shown(edits.end), message];
  };

  test('one time moved past the other can be saved once both are picked, in whatever order', () => {
    const message = 'End time must be after start time';
    expect(pick([['start', '05 18:00']])).toEqual(['05 18:00', undefined, message]);
    expect(pick([['end', '05 07:00']])).toEqual([undefined, '05 07:00', message]);
    const evening = [['start', '05 18:00'] as const, ['end', '05 22:00'] as const];
    expect(pick(evening)).toEqual(['05 18:00', '05 22:00', undefined]);
    expect(pick(evening.reverse())).toEqual(['05 18:00', '05 22:00', undefined]);
  });

  test('the time that counts anyway is no edit', () => {
    expect(
      pick([
        ['start', '05 09:00'],
        ['start', '05 08:05'],
      ]),
    ).toEqual([undefined, undefined, undefined]);
  });

  test('times that were removed have no say', () => {
    expect(pick([['start', '05 18:00']], RESET)).toEqual(['05 18:00', null, undefined]);
    expect(pick([['end', '05 07:30']], RESET)).toEqual([null, '05 07:30', expect.stringContaining('without clock in')]);
  });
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
