import type {ClockRecord} from '@/model/clockRecord';
import {getFormattedClockRecords} from './clockRecordSelectors';

/** "CLOCK_IN 09:02 12:00": its kind, its time and when it was written. */
const recordOf = (text: string): ClockRecord => {
  const [recordType, time, createdAt = time] = text.split(' ');
  return {
    id: text,
    recordType,
    time: time === '-' ? null : time,
    createdAt: `2024-03-04T${createdAt}:00Z`,
  } as ClockRecord;
};

test.each([
  ['the newest of two', ['CLOCK_IN 09:05', 'CLOCK_IN 09:02 09:30'], '09:02', undefined],
  ['the last of two at the same time', ['CLOCK_OUT 17:00 18:00', 'CLOCK_OUT_AUTO 17:30 18:00'], undefined, '17:30'],
  ['a corrected start always counts', ['CLOCK_IN_OVERRIDE 09:00 08:00', 'CLOCK_IN 09:02'], '09:00', undefined],
  ['a correction without a time does not', ['CLOCK_IN 09:02', 'CLOCK_IN_OVERRIDE - 12:00'], '09:02', undefined],
  ['a corrected end stands', ['CLOCK_OUT 17:00', 'CLOCK_OUT_OVERRIDE 17:30 18:00'], undefined, '17:30'],
  ['until a later clock-out', ['CLOCK_OUT_OVERRIDE 17:30 18:00', 'CLOCK_OUT_AUTO 23:59'], undefined, '23:59'],
  ['overtime asked for is no clock-out', ['CLOCK_OUT_FOR_WMA 19:00'], undefined, undefined],
])('%s', (_rule, texts, clockIn, clockOut) => {
  const records = texts.map(recordOf);
  expect(getFormattedClockRecords({ClockRecords: records}, {})).toMatchObject({clockIn, clockOut});
  const stored = Object.fromEntries(records.map(record => [record.id, record]));
  expect(getFormattedClockRecords({ClockRecords: texts}, stored)).toMatchObject({clockIn, clockOut});
});
