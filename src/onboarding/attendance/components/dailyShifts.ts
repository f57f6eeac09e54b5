import type {Moment} from 'moment';
import {dayShortDisplay, HHMM_FORMAT, momentutc, type OrgMomenttz} from '@/core/dates';
import {DAYS, type Day, type EachDay, type RecurringShiftRules} from '@/model/shiftRules';

/** The shift of one day while the user fills it in. Only the hour and the minute of its times count. */
export interface DailyShift {
  startTime?: Moment;
  endTime?: Moment;
  /** The text that the user has typed, or until then the service's number of minutes. */
  breakDuration?: number | string;
}
export type DailyShifts = EachDay<DailyShift>;

export const getDayShortName = (day: Day) => dayShortDisplay(momentutc().isoWeekday(DAYS.indexOf(day) + 1));

const entriesOf = <Shift>(week: EachDay<Shift>) =>
  Object.entries(week).flatMap(([day, shift]) => (shift ? [[day, shift] as const] : []));

export const convertTimeToMomemt = (rules: RecurringShiftRules, orgMoment: OrgMomenttz): DailyShifts => {
  const today = (time: string) => {
    const [hour, minute] = time.split(':').map(Number);
    return orgMoment().startOf('day').set({hour, minute});
  };
  return Object.fromEntries(
    entriesOf(rules).map(([day, {startTime, endTime, breakDuration}]) => {
      const [start, end] = [today(startTime), today(endTime)];
      if (!end.isAfter(start)) end.add(1, 'day');
      return [day, {startTime: start, endTime: end, breakDuration}];
    }),
  );
};

export const convertMomentToHHmmFormat = (shifts: DailyShifts): RecurringShiftRules =>
  Object.fromEntries(
    entriesOf(shifts).flatMap(([day, {startTime, endTime, breakDuration}]) =>
      startTime && endTime
        ? [[day, {startTime: startTime.format(HHMM_FORMAT), endTime: endTime.format(HHMM_FORMAT), breakDuration}]]
        : [],
    ),
  );

/** Whether the week can't be saved yet: it has no shift, or one of its shifts lacks the start or the end. */
export const getIsDisabled = (shifts: DailyShifts) => {
  const entries = entriesOf(shifts);
  return !entries.length || entries.some(([, {startTime, endTime}]) => !startTime || !endTime);
};
