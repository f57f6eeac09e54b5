import {dayDateDisplay, dayDateRangeDisplay, getDateKey, momentFromDateKey, type DateKey} from '@/core/dates';
import i18n from '@/core/i18n';
import {keyBy} from '@/core/values';
import {DayType, type DayTypeBreakdown, type DayTypesByDate} from '@/model/leave';
import type {DayOffType} from '@/model/leaveType';
import type {OrgUserDetail} from '@/model/orgUserDetail';

export const DayTypeLabel = {
  FULLDAY: 'Full Day',
  HALFDAY: '1st Half',
  HALFDAYPM: '2nd Half',
  REMOVE: 'Not Applicable',
} as const satisfies Record<DayType, string>;
export const DayOffApplicationStatusLabel = {APPROVED: 'Accepted', PENDING: 'Pending', REJECTED: 'Declined'} as const;

const units: Record<DayType, number> = {FULLDAY: 1, HALFDAY: 0.5, HALFDAYPM: 0.5, REMOVE: 0};

export const getTotalDayCount = (days: readonly DayTypeBreakdown[]) =>
  days.reduce((total, {dayType}) => total + units[dayType], 0);

/** Returns the hours of a day of leave if its type takes them from the person's employment, and 0 for other types. */
export const getDefaultLeaveHours = (
  employment: OrgUserDetail | null | undefined,
  type: DayOffType | undefined,
  dayType: DayType = DayType.FULLDAY,
) => (type?.useStaffDefaultLeaveHour ? (employment?.defaultLeaveHour ?? 0) * units[dayType] : 0);

/** Returns a text such as "2 Full days, 1 Half day". */
export const getDayTypeBreakdownString = (days: readonly DayTypeBreakdown[]) => {
  const countOf = (type: DayType) => days.filter(({dayType}) => dayType === type).length;
  const [full, first, second] = [countOf(DayType.FULLDAY), countOf(DayType.HALFDAY), countOf(DayType.HALFDAYPM)];
  const part = (text: string, count: number) => (count ? [i18n.t(text, {count})] : []);
  const halves = full
    ? part('{{count}} Half day', first + second)
    : [...part('{{count}} 1st Half', first), ...part('{{count}} 2nd Half', second)];
  return [...part('{{count}} Full day', full), ...halves].join(', ');
};

/** Returns every day from start to end, both included. */
export const getDatesInRange = ({startDate, endDate}: {startDate: DateKey; endDate: DateKey}) => {
  const days: DateKey[] = [];
  const end = momentFromDateKey(endDate);
  for (const day = momentFromDateKey(startDate); !day.isAfter(end); day.add(1, 'day')) days.push(getDateKey(day));
  return days;
};
export const byDate = (days: readonly DayTypeBreakdown[]): DayTypesByDate => keyBy(days, ({date}) => date);
export const takeWholeDays = (range: {startDate: DateKey; endDate: DateKey}) =>
  byDate(getDatesInRange(range).map(date => ({date, dayType: DayType.FULLDAY})));

/** Returns a text such as "Fri, 29 Dec - Tue, 02 Jan 24". */
export const getDayOffApplicationPeriodString = (startDate: DateKey, endDate: DateKey) => {
  const [start, end] = [momentFromDateKey(startDate), momentFromDateKey(endDate)];
  return startDate === endDate ? dayDateDisplay(end) : dayDateRangeDisplay(start, end);
};
