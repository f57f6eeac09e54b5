import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';

/** What work hours are computed for. */
export const WorkableType = named('SHIFTRECORD', 'DAYOFF');

/** Which way clock times are rounded. */
export const GeneralRoundingType = named('EARLIER', 'CLOSER', 'LATER');
export type GeneralRoundingType = ValueOf<typeof GeneralRoundingType>;
export const BreakRoundingType = {...named('ROUND_TO_SCHEDULED'), ...GeneralRoundingType};
export type BreakRoundingType = ValueOf<typeof BreakRoundingType>;

/** What a clock time or a break is rounded to. */
export interface RoundingRule {
  roundingType?: BreakRoundingType | null;
  /** In minutes. */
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
/** Limits are in minutes, breaks in hours. */
type CalculationInputs = Partial<
  Record<Limits | 'actualBreakDuration' | 'breakOverrideDuration', number | null> &
    Record<Rules, RoundingRule | null> &
    Record<Times, string | null> &
    Record<'enableRounding' | 'enableBreakRounding', boolean>
>;

/** How the hours of a shift record or a day off were worked out. */
export interface WorkHours {
  id: string;
  workableId: string;
  workableType?: keyof typeof WorkableType;
  calculationInputs?: CalculationInputs;
  actualHours?: {breaktimeHours?: number | null} | null;
  /** What the organisation's rounding rules made of the clock times. */
  roundedClockInClockOutTimes?: {timeIn?: string | null; timeOut?: string | null} | null;
}

type Fields = Record<string, unknown> | null | undefined;
/** Work hours of a shift record know when work started; those of a day off don't. */
export const isShiftRecordCalculationInput = (input: Fields) => Boolean(input?.actualStartTime);

export const workHoursSchemaKey = 'WorkHours';
export const workHoursForTimesheetSchemaKey = 'Workhours';
export const workHoursSchema = entity(workHoursSchemaKey);
export const workHoursForTimesheetSchema = entity(workHoursForTimesheetSchemaKey);
