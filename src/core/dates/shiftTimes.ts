import type {Moment} from 'moment';
import {endTimeDaySpanCheck, momentFromDateAndTime} from './arithmetic';

export interface Span {
  start: Moment;
  end: Moment;
}

/** How long before a shift people come, at most. */
const EARLY_HOURS = 6;
/** An end that makes a shift so much longer than planned was meant for the time before its start. */
const EXTRA_HOURS = 12;

/** Whether somebody who comes at this time comes for that shift. A short one lets people be as late as early. */
export const isTimeForShift = (time: Moment, {start, end}: Span) =>
  Math.abs(time.diff(start, 'hours', true)) <= EARLY_HOURS || time.isBetween(start, end);

const placeStart = (picked: Moment, shift: Span) => {
  const onShiftDay = momentFromDateAndTime(shift.start, picked);
  const days = [0, 1, -1].map(count => onShiftDay.clone().add(count, 'days'));
  return days.find(time => isTimeForShift(time, shift)) ?? onShiftDay;
};

/**
 * Puts the times that a user has picked for a shift on their days: a time dialog keeps the date with which it was
 * opened. The start lies on the day on which the shift begins, or across midnight from there if that is when people
 * come for it. The end follows within a day.
 *
 * Without a `shift` the picked start names the day. `clocked` holds the times that stay as they are: an end that is
 * picked for a stored start can lie before it, until a new start is picked as well.
 */
export const placeShiftTimes = (picked: Partial<Span>, shift?: Span, clocked: Partial<Span> = {}): Partial<Span> => {
  const placed = picked.start && shift ? placeStart(picked.start, shift) : picked.start;
  const nextDay = placed?.clone().add(1, 'day');
  const start = !picked.end && clocked.end?.isAfter(nextDay) ? nextDay : placed;

  const since = start ?? clocked.start ?? shift?.start;
  const end = picked.end && since ? endTimeDaySpanCheck(since, picked.end) : picked.end;
  const isPast = !start && shift && end && end.diff(since) > shift.end.diff(shift.start) + EXTRA_HOURS * 3_600_000;
  return {start, end: isPast ? end.subtract(1, 'day') : end};
};
