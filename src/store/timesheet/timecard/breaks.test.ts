import {
  getBreakDurationLeft,
  getOngoingBreakDurationInMins,
  getOngoingBreakRecord,
  hasExceededScheduledBreak,
} from './breaks';

/** "10:05-10:20" has ended, "10:05" goes on. */
const breakOf = (text: string) => {
  const [timeStart = '', timeEnd = null] = text.split('-').map(time => `2024-03-04T${time}Z`);
  return {timeStart, timeEnd, createdAt: timeStart};
};

test.each([
  [[], undefined],
  [['10:05-10:20'], undefined],
  [['10:05-10:20', '12:00'], '12:00'],
  [['12:00', '10:05'], '12:00'],
  [['10:05', '12:00-12:30'], '10:05'],
])('of the breaks %j the one that goes on is %s', (texts, ongoing) =>
  expect(getOngoingBreakRecord(texts.map(breakOf))).toEqual(ongoing ? breakOf(ongoing) : null),
);

test('a break lasts until the beginning of the current minute', () => {
  jest.useFakeTimers({now: new Date('2024-03-04T10:07:10Z')});
  expect(getOngoingBreakDurationInMins([breakOf('10:05:30')])).toBe(1.5);
  expect(getOngoingBreakDurationInMins([breakOf('10:05:30-10:06')])).toBe(0);
  jest.useRealTimers();
});

test.each([
  [30, 12.5, 17.5, false],
  [30, 30, 0, false],
  [30, 45, 0, true],
  [null, 10, 0, true],
])('of %s minutes %s are taken: %s are left', (scheduled, taken, left, exceeded) => {
  expect(getBreakDurationLeft(scheduled, taken)).toBe(left);
  expect(hasExceededScheduledBreak(scheduled, taken)).toBe(exceeded);
});
