/*
 * Checks the conversion of a fixed week between stored texts and moments, and the rule for when it
 * can be saved.
 */
import {makeMomentTzConstructor} from '@/core/dates';
import type {RecurringShiftRules} from '@/model/shiftRules';
import {convertMomentToHHmmFormat, convertTimeToMomemt, getIsDisabled} from './dailyShifts';

const tokyo = makeMomentTzConstructor('Asia/Tokyo');

test('a fixed week is read in the organisation’s time zone, and written back unchanged', () => {
  const rules: RecurringShiftRules = {
    monday: {startTime: '09:00', endTime: '18:30', breakDuration: 60},
    friday: {startTime: '22:00', endTime: '06:00', breakDuration: 30},
    sunday: null,
  };
  const shifts = convertTimeToMomemt(rules, tokyo);
  // Tokyo is nine hours ahead of UTC, so 09:00 there is 00:00. `utc()` changes the moment itself,
  // which is why the last check converts the rules afresh.
  expect(shifts.monday?.startTime?.utc().format('HH:mm')).toBe('00:00');
  const {startTime, endTime} = shifts.friday ?? {};
  // The end isn't after the start, so it moves to the next day: 22:00 to 06:00 gives 8 hours, not
  // -16.
  expect(endTime?.diff(startTime, 'hours')).toBe(8);
  // A free day is left out of the result, not written back as null.
  const {sunday: _free, ...worked} = rules;
  expect(convertMomentToHHmmFormat(convertTimeToMomemt(rules, tokyo))).toEqual(worked);
});

test('a week can be saved once it has a shift, and each shift has both times', () => {
  const [startTime, endTime] = [tokyo('2024-03-04T09:00'), tokyo('2024-03-04T18:00')];
  expect(getIsDisabled({})).toBe(true);
  // One incomplete day blocks the whole week, although Monday is complete.
  expect(getIsDisabled({monday: {startTime, endTime}, tuesday: {endTime}})).toBe(true);
  expect(getIsDisabled({monday: {startTime, endTime, breakDuration: ''}})).toBe(false);
});
