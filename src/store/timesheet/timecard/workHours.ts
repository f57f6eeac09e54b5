import {entitySlice, when, type ListState} from '@/core/entitySlice';
import {workHoursForTimesheetSchemaKey, type WorkHours} from '@/model/workHours';
import {fetchWorkHour} from '../actions';

interface WorkHoursState extends ListState<WorkHours> {
  readonly isFetching: boolean;
  /** The text of the last failure. */
  readonly error: string;
}

export const workHours = entitySlice<WorkHours, WorkHoursState>(workHoursForTimesheetSchemaKey, {
  initial: {isFetching: false, error: ''},
  merge: [fetchWorkHour.success],
  busy: {isFetching: [fetchWorkHour]},
  on: [
    when(fetchWorkHour.request, () => ({error: ''})),
    when(fetchWorkHour.failure, (_state, {payload}) => ({error: String(payload ?? '')})),
  ],
});
