import {entitySlice, type ListState, type ReceivedAction} from '../../core/entitySlice';
import {fetchWorkHour} from '../../timesheet/state/actions';
import type {WorkableType} from '../enums';
import {workHoursForTimesheetSchemaKey} from '../schemas';

/** How the hours of a shift record or a day off were worked out. */
export interface WorkHours {
  id: string;
  workableId: string;
  workableType?: keyof typeof WorkableType;
  calculationInputs?: Record<string, unknown>;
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
