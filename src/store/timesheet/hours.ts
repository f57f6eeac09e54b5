import {baseDurationFormatter} from '@/core/dates';
import {getInteger, nearestWholeNumber} from '@/core/values';
import type {HourBreakdown, UserTimesheetSummary} from '@/model/timesheet';

export const getTimesheetTotalHours = ({breakTime: _break, ...paid}: Partial<HourBreakdown> = {}) =>
  Object.values(paid).reduce((total, hours) => total + (hours || 0), 0);

/** Whole hours, and minutes below 60. */
export const getHoursAndMinutes = (duration: number) => {
  const minutes = nearestWholeNumber(duration * 60);
  return {hours: getInteger(minutes / 60), minutes: minutes % 60};
};

/** For example "7h 30m". */
const formatDuration = (hours?: number) => (hours ? baseDurationFormatter(hours, 'h') : '0h');

/** Hours that are not known count as none. */
export const getHours = ({actual, scheduled}: Partial<UserTimesheetSummary> = {}) => ({
  actualHours: formatDuration(getTimesheetTotalHours(actual)),
  scheduledHours: formatDuration(getTimesheetTotalHours(scheduled)),
});
export const getTags = ({tags: {late = 0, absent = 0, eco = 0} = {}}: Partial<UserTimesheetSummary> = {}) => ({
  lateTags: late,
  absentTags: absent,
  ecoTags: eco,
});

const sumOf = <Item>(items: readonly Item[], valueOf: (item: Item) => number) =>
  items.reduce((total, item) => total + valueOf(item), 0);
/** Adds up the hours and tags of several people's timesheets. */
export const getTotals = (summaries: readonly UserTimesheetSummary[]) => {
  const hoursOf = (kind: 'actual' | 'scheduled') =>
    formatDuration(sumOf(summaries, summary => getTimesheetTotalHours(summary[kind])));
  const countOf = (tag: keyof ReturnType<typeof getTags>) => sumOf(summaries, summary => getTags(summary)[tag]);
  return {
    hours: {actualHours: hoursOf('actual'), scheduledHours: hoursOf('scheduled')},
    tags: {lateTags: countOf('lateTags'), absentTags: countOf('absentTags'), ecoTags: countOf('ecoTags')},
  };
};
