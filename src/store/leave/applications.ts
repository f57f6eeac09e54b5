import {getErrorStatus} from '@/core/apiError';
import {entitySlice, receivedRecords, withoutRecord, type ListState, type ReceivedAction} from '@/core/entitySlice';
import {dayOffApplicationsSchemaKey, DayOffApplicationStatus, type DayOffApplication} from '@/model/leave';
import * as actions from './actions';

interface DayOffApplicationsState extends ListState<DayOffApplication> {
  readonly isFetching: boolean;
  readonly isUpdating: boolean;
  /** Why the last list did not arrive; null when it did, or is on its way. */
  readonly error: unknown;
  /** What was sent and never answered: it may have arrived. */
  readonly unanswered: actions.SentApplication | null;
  /** What waits for the signed-in user's approval, in the service's order. */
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

/** What the service no longer lists, of those who were asked for, is gone there too. */
const dropOutdated = (
  state: DayOffApplicationsState,
  action: ReceivedAction<unknown, actions.ApplicationFilter>,
): DayOffApplicationsState => {
  const {meta} = action;
  if (!meta) return state;
  const received = receivedRecords(action, dayOffApplicationsSchemaKey) ?? {};
  const kept = Object.entries(state.list).filter(([id, held]) => id in received || !isWithin(held, meta));
  return {...state, list: Object.fromEntries(kept)};
};

export const dayOffApplications = entitySlice<DayOffApplication, DayOffApplicationsState>(dayOffApplicationsSchemaKey, {
  initial: {
    isFetching: false,
    isUpdating: false,
    error: null,
    unanswered: null,
    nextInLineApprovableApplications: [],
  },
  merge: [...reads, createDayOffApplicationFamily, updateDayOffApplicationFamily, ...decisions].map(
    ({success}) => success,
  ),
  // a read that ends says nothing about a write that is under way
  busy: {isFetching: reads, isUpdating: [...writes, ...decisions]},
  failure: {error: [actions.fetchDayOffApplicationFamily]},
  on: {
    [actions.fetchDayOffApplicationFamily.request.type]: state => ({...state, error: null}),
    [actions.fetchDayOffApplicationFamily.success.type]: dropOutdated,
    [createDayOffApplicationFamily.request.type]: (state, {payload}: ReceivedAction<actions.SentApplication>) => ({
      ...state,
      unanswered: payload,
    }),
    [createDayOffApplicationFamily.success.type]: state => ({...state, unanswered: null}),
    [createDayOffApplicationFamily.failure.type]: (state, {payload}: ReceivedAction) =>
      getErrorStatus(payload) ? {...state, unanswered: null} : state,
    [deleteDayOffApplicationFamily.success.type]: (state, {payload}: ReceivedAction<string>) => ({
      ...state,
      list: withoutRecord(state.list, payload),
    }),
    [actions.fetchApprovableDayOffApplication.success.type]: (state, action: ReceivedAction) => ({
      ...state,
      nextInLineApprovableApplications: Object.keys(receivedRecords(action, dayOffApplicationsSchemaKey) ?? {}),
    }),
  },
});
