import {entitySlice, filterRecords, receivedRecords, when, withoutRecord, type ListState} from '@/core/entitySlice';
import {dayOffApplicationsSchemaKey, DayOffApplicationStatus, type DayOffApplication} from '@/model/leave';
import * as actions from './actions';

interface DayOffApplicationsState extends ListState<DayOffApplication> {
  readonly isFetching: boolean;
  readonly isUpdating: boolean;
  /** Why the last list could not be loaded; null if it could, or is still loading. */
  readonly error: unknown;
  /** The ids of the applications that wait for the signed-in user's approval, in the service's order. */
  readonly nextInLineApprovableApplications: readonly string[];
}

const reads = [actions.fetchDayOffApplicationFamily, actions.fetchApprovableDayOffApplication];
const {createDayOffApplicationFamily, updateDayOffApplicationFamily, deleteDayOffApplicationFamily} = actions;
const writes = [createDayOffApplicationFamily, updateDayOffApplicationFamily, deleteDayOffApplicationFamily];
const decisions = [actions.approveDayOffApplicationFamily, actions.rejectDayOffApplicationFamily];

const isWithin = (
  {userId, startDate, endDate, status}: DayOffApplication,
  {userId: askedId, start = '', end = '', pending}: actions.ApplicationFilter,
) =>
  (!askedId || userId === askedId) &&
  (pending ? status === DayOffApplicationStatus.PENDING : startDate >= start && endDate <= end && Boolean(end));

export const dayOffApplications = entitySlice<DayOffApplication, DayOffApplicationsState>(dayOffApplicationsSchemaKey, {
  initial: {
    isFetching: false,
    isUpdating: false,
    error: null,
    nextInLineApprovableApplications: [],
  },
  merge: [...reads, createDayOffApplicationFamily, updateDayOffApplicationFamily, ...decisions].map(
    ({success}) => success,
  ),
  // reads and writes have a flag each, since they may run at the same time
  busy: {isFetching: reads, isUpdating: [...writes, ...decisions]},
  failure: {error: [actions.fetchDayOffApplicationFamily]},
  on: [
    when(actions.fetchDayOffApplicationFamily.request, () => ({error: null})),
    // an application that fits the filter but is missing from the reply no longer exists
    when(actions.fetchDayOffApplicationFamily.success, (state, {payload, meta}) => {
      if (!meta) return state;
      const received = receivedRecords(payload, dayOffApplicationsSchemaKey) ?? {};
      return {list: filterRecords(state.list, held => held.id in received || !isWithin(held, meta))};
    }),
    when(deleteDayOffApplicationFamily.success, (state, {payload: id}) => ({
      list: withoutRecord(state.list, id),
    })),
    when(actions.fetchApprovableDayOffApplication.success, (_state, {payload}) => ({
      nextInLineApprovableApplications: Object.keys(receivedRecords(payload, dayOffApplicationsSchemaKey) ?? {}),
    })),
  ],
});
