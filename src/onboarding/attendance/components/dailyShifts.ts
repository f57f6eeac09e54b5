import type {Moment} from 'moment';
import {HHMM_FORMAT, type OrgMomenttz} from '@/core/dates';
import type {RecurringShiftRules, EachDay} from '@/model/shiftRules';

/** As the screen holds it while it is filled in. Of the times only the hour and the minute count. */
export interface DailyShift {
  startTime?: Moment;
  endTime?: Moment;
  /** As typed; until then, as the service has it. */
  breakDuration?: number | string;
}
export type DailyShifts = EachDay<DailyShift>;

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

/** There is no shift yet, or one of them lacks its start or its end. */
export const getIsDisabled = (shifts: DailyShifts) => {
  const entries = entriesOf(shifts);
  return !entries.length || entries.some(([, {startTime, endTime}]) => !startTime || !endTime);
};
