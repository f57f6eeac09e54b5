import type {Moment, MomentInput} from 'moment';
import {dateDiff, durationHoursToMins, getTimeDiffInHoursMins, isAllDay} from './arithmetic';
import {momentutc, type OrgMomenttz} from './core';
import moment from './moment';

export const HHMM_FORMAT = 'HH:mm';
const HMMA_FORMAT = 'h:mma';
const LONG_DAY_LONG_DATE = 'dddd, DD MMM YY';
const DATE_SLASH = 'DD/MM/YY';

const shownAs = (pattern: string) => (time: Moment) => time.format(pattern);
const shownAsOrDash = (pattern: string) => (time?: Moment | null) => time?.format(pattern) ?? '-';

// The examples show Monday, 4 March 2024.
/** Monday, 04 Mar 24 */
export const longDayLongDateDisplay = shownAs(LONG_DAY_LONG_DATE);
/** Monday, 04 Mar */
export const longDayLongDateDisplayNoYear = shownAs('dddd, DD MMM');
/** Monday, Mar 04 */
export const longDayDateDisplay = shownAs('dddd, MMM DD');
/** Mon, 04 Mar 24 */
export const dayDateDisplay = shownAs('ddd, DD MMM YY');
/** Mon, 04 Mar */
export const dayDateDisplayNoYear = shownAs('ddd, DD MMM');
/** 04 Mar 24 */
export const dateDisplay = shownAs('DD MMM YY');
/** 04 Mar */
export const dateDisplayNoYear = shownAs('DD MMM');
/** 04 Mar 2024 */
export const dateDisplayWithLetterMonths = shownAs('DD MMM YYYY');
/** Mon 4th Mar */
export const dayShortDateDisplay = shownAs('ddd Do MMM');
/** Monday - 04/03/24 */
export const dayLongDateSlashDisplay = shownAs('dddd - DD/MM/YY');
/** 04/03/24 */
export const dateSlashDisplay = shownAs(DATE_SLASH);
/** 4 Mar */
export const dateMonthDisplay = shownAs('D MMM');
/** 4th Mar */
export const dayMonthHumaneDisplay = shownAs('Do MMM');
/** Monday */
export const dayLongDisplay = shownAs('dddd');
/** Mon */
export const dayShortDisplay = shownAs('ddd');
/** 04-03-2024 */
export const dateDashDisplay = shownAs('DD-MM-YYYY');
/** 04 */
export const dayOfDateDisplay = shownAs('DD');
/** 2024-03-04 */
export const standardDateDashDisplay = shownAs('YYYY-MM-DD');

export const momentFromLongDayLongDate = (momenttz: OrgMomenttz, text: string) => momenttz(text, LONG_DAY_LONG_DATE);
export const momentFromDateSlash = (momenttz: OrgMomenttz, text: string) => momenttz(text, DATE_SLASH);

/** 4 Mar - 10 Mar */
export const dateMonthRangeDisplay = (start?: Moment | null, end?: Moment | null) =>
  [start, end].map(shownAsOrDash('D MMM')).join(' - ');
/** (+1) when b is on the day after a */
export const dateDiffDisplay = (a: Moment, b: Moment) => {
  const days = dateDiff(a, b);
  return days > 0 ? `(+${days})` : '';
};

const weekShownAs = (pattern: string) => (weekStart: MomentInput) =>
  [momentutc(weekStart), momentutc(weekStart).add(6, 'days')].map(shownAs(pattern)).join(' - ');
/** 04 Mar - 10 Mar */
export const getWeekRangeString = weekShownAs('DD MMM');
/** 04 Mar 24 - 10 Mar 24 */
export const getWeekRangeYearString = weekShownAs('DD MMM YY');
/** 04/03/2024 - 10/03/2024 */
export const getAssigningWeekDate = weekShownAs('DD/MM/YYYY');

export const timeDisplay = shownAsOrDash(HHMM_FORMAT);
export const twelveHoursDisplay = shownAsOrDash(HMMA_FORMAT);
/** 09:00 - 17:00 */
export const timeToFromDisplay = (start?: Moment | null, end?: Moment | null) =>
  [start, end].map(timeDisplay).join(' - ');
/** 09:00-17:00 */
export const timeToFromDisplayBadge = (start?: Moment | null, end?: Moment | null) =>
  [start, end].map(timeDisplay).join('-');
/** 22:00 - 06:00(+1) */
export const timeToFromDiffDisplay = (start: Moment, end: Moment) =>
  timeToFromDisplay(start, end) + dateDiffDisplay(start, end);

export const getTimeRangeOrAllDayAsString = (
  availability: {availabilityRange: readonly [string, string]},
  momenttz: OrgMomenttz,
  allDay = 'All Day',
) => {
  const [start, end] = availability.availabilityRange;
  return isAllDay(availability, momenttz) ? allDay : timeToFromDisplay(momenttz(start), momenttz(end));
};

/** Writes hours and minutes with their units. A part that is 0 is left out. */
const hoursAndMinutes = (hoursUnit: (hours: number) => string, minutesUnit: (minutes: number) => string) => {
  const part = (amount: number, unit: (amount: number) => string) => (amount > 0 ? [amount + unit(amount)] : []);
  return ({hours, minutes}: {hours: number; minutes: number}) =>
    [...part(hours, hoursUnit), ...part(minutes, minutesUnit)].join(' ');
};
const short = hoursAndMinutes(
  () => 'h',
  () => 'm',
);
const long = hoursAndMinutes(
  hours => (hours === 1 ? ' hour' : ' hours'),
  minutes => (minutes === 1 ? ' min' : ' mins'),
);

/** 8h 20m */
export const timeDurationDisplay = (start: MomentInput, end: MomentInput) => short(getTimeDiffInHoursMins(start, end));
/** 8 hours 20 mins */
export const timeDurationLongDisplay = (start: MomentInput, end: MomentInput) =>
  long(getTimeDiffInHoursMins(start, end));
/** 08h 20m. From 24 hours on it begins again at 00h. */
export const timeDurationHMDisplay = (start: Moment, end: Moment) => momentutc(end.diff(start)).format('HH[h] mm[m]');

/** 1h 05m, 30m */
export const baseDurationFormatter = (amount: number, unit: 'm' | 'h') =>
  moment.duration(amount, unit).format('h[h] mm[m]');
export const durationDisplayElseDash = (amount: unknown, unit: 'm' | 'h') =>
  typeof amount === 'number' && !Number.isNaN(amount) ? baseDurationFormatter(amount, unit) : '-';

/** 7h 30m for 7.5 */
export const numHoursToShortDurationFormat = (hours: number) => {
  if (hours === 0) return '0h';
  const minutes = durationHoursToMins(hours - Math.floor(hours));
  return short({hours: Math.floor(hours) + Math.floor(minutes / 60), minutes: minutes % 60});
};
