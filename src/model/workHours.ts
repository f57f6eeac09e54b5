import type {IsoTime} from '@/core/dates';
import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';

/** The kinds of record that count as hours: attendance on a shift, and a day of leave. */
export const WorkableType = named('SHIFTRECORD', 'DAYOFF');

/** To the earlier, the nearer or the later step. */
export const GeneralRoundingType = named('EARLIER', 'CLOSER', 'LATER');
export type GeneralRoundingType = ValueOf<typeof GeneralRoundingType>;
export const BreakRoundingType = {...named('ROUND_TO_SCHEDULED'), ...GeneralRoundingType};
export type BreakRoundingType = ValueOf<typeof BreakRoundingType>;

/** How the organisation rounds a clock time or a break. */
export interface RoundingRule {
  roundingType?: BreakRoundingType | null;
  /** The size of a step, in minutes. */
  value?: number | null;
}
type Limits = 'earlyClockInLimit' | 'lateClockInLimit' | 'earlyClockOutLimit' | 'lateClockOutLimit';
type Rules =
  | 'generalEarlyClockInRounding'
  | 'generalLateClockInRounding'
  | 'generalEarlyClockOutRounding'
  | 'generalLateClockOutRounding'
  | 'breakRounding';
type Times = 'scheduledStartTime' | 'scheduledEndTime' | 'actualStartTime' | 'actualEndTime';
/** The figures that the service started from. Limits are in minutes, breaks in hours. */
type CalculationInputs = Partial<
  Record<Limits | 'actualBreakDuration' | 'breakOverrideDuration', number | null> &
    Record<Rules, RoundingRule | null> &
    Record<Times, IsoTime | null> &
    Record<'enableRounding' | 'enableBreakRounding', boolean>
>;

/** How the service worked out the hours that count for a shift record or a day off. */
export interface WorkHours {
  id: string;
  /** The shift record or day off. */
  workableId: string;
  workableType?: keyof typeof WorkableType;
  calculationInputs?: CalculationInputs;
  actualHours?: {breaktimeHours?: number | null} | null;
  /** The clock times after rounding. */
  roundedClockInClockOutTimes?: {timeIn?: IsoTime | null; timeOut?: IsoTime | null} | null;
}

type Fields = Record<string, unknown> | null | undefined;
/** Whether the inputs belong to a shift record: only those say when the work started. */
export const isShiftRecordCalculationInput = (input: Fields) => Boolean(input?.actualStartTime);

export const workHoursSchemaKey = 'WorkHours';
export const workHoursForTimesheetSchemaKey = 'Workhours';
export const workHoursSchema = entity(workHoursSchemaKey);
export const workHoursForTimesheetSchema = entity(workHoursForTimesheetSchemaKey);
