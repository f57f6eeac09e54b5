import {baseDurationFormatter} from '../../core/dates';
import {getInteger, nearestWholeNumber} from '../../core/values';

/** Hours by pay category, as the service works them out. */
export interface HourBreakdown {
  basic: number;
  overtime: number;
  weekend: number;
  event: number;
  /** Under special tags. */
  special?: number;
  /** No part of a total. */
  breakTime: number;
}
/** How often somebody was late or absent, or left early. */
export interface TimesheetTags {
  late?: number;
  absent?: number;
  eco?: number;
}
export interface UserTimesheetSummary {
  actual: HourBreakdown;
  scheduled: HourBreakdown;
  /** By shift slot. */
  actualShiftBreakdown: Readonly<Record<string, HourBreakdown>>;
  scheduledShiftBreakdown: Readonly<Record<string, HourBreakdown>>;
  tags?: TimesheetTags;
}

export const getTimesheetTotalHours = ({breakTime: _break, ...paid}: Partial<HourBreakdown> = {}) =>
  Object.values(paid).reduce((total, hours) => total + (hours || 0), 0);

/** Whole hours, and minutes below 60. */
export const getHoursAndMinutes = (duration: number) => {
  const minutes = nearestWholeNumber(duration * 60);
  return {hours: getInteger(minutes / 60), minutes: minutes % 60};
};

/** 7h 30m */
export const formatDuration = (hours?: number) => (hours ? baseDurationFormatter(hours, 'h') : '0h');

export const getHours = ({actual, scheduled}: Pick<UserTimesheetSummary, 'actual' | 'scheduled'>) => ({
  actualHours: formatDuration(getTimesheetTotalHours(actual)),
  scheduledHours: formatDuration(getTimesheetTotalHours(scheduled)),
});
export const getTags = ({tags: {late = 0, absent = 0, eco = 0} = {}}: Pick<UserTimesheetSummary, 'tags'>) => ({
  lateTags: late,
  absentTags: absent,
  ecoTags: eco,
});
