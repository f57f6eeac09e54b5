import {entitySlice, type ListState, type ReceivedAction} from '../../core/entitySlice';
import {fetchWorkHour} from '../../timesheet/state/actions';
import type {BreakRoundingType} from '../constants';
import type {WorkableType} from '../enums';
import {workHoursForTimesheetSchemaKey} from '../schemas';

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

interface WorkHoursState extends ListState<WorkHours> {
  readonly isFetching: boolean;
  /** The text of the last failure. */
  readonly error: string;
}

export const workHours = entitySlice<WorkHours, WorkHoursState>(workHoursForTimesheetSchemaKey, {
  initial: {isFetching: false, error: ''},
  merge: [fetchWorkHour.success],
  busy: {isFetching: [fetchWorkHour]},
  on: {
    [fetchWorkHour.request.type]: state => ({...state, error: ''}),
    [fetchWorkHour.failure.type]: (state, {payload}: ReceivedAction) => ({...state, error: String(payload ?? '')}),
  },
});
