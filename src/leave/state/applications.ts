import {createSelector} from 'reselect';
import type {RootState} from '../../app/rootReducer';
import {sltCurrUserId} from '../../auth/state/selectors';
import {getErrorStatus} from '../../core/apiError';
import type {DateKey} from '../../core/dates';
import {entitySlice, receivedRecords, withoutRecord} from '../../core/entitySlice';
import type {ReceivedAction, ListState} from '../../core/entitySlice';
import {by} from '../../core/values';
import {DayOffApplicationStatus} from '../../store/enums';
import {dayOffApplicationsSchemaKey} from '../../store/schemas';
import * as actions from './actions';
import type {DayTypeBreakdown} from './dayTypes';

/** What somebody asks for: leave from one day to another, and how much of each day. */
export interface DayOffApplication {
  id: string;
  userId: string;
  organisationId?: string;
  typeId: string;
  startDate: DateKey;
  endDate: DateKey;
  dayTypeBreakdowns: readonly DayTypeBreakdown[];
  hoursPerDay?: number;
  reason?: string | null;
  attachmentLink?: string | null;
  status: DayOffApplicationStatus;
  approvingReason?: string | null;
  rejectingReason?: string | null;
  currentApprovalStage?: 1 | 2;
  firstApproverId?: string | null;
  firstApprovedAt?: string | null;
  secondApproverId?: string | null;
  secondApprovedAt?: string | null;
  rejectedBy?: string | null;
  rejectedAt?: string | null;
  dayOffAdjustmentBalanceId?: string | null;
  createdAt: string;
}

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

const sltSlice = ({entities}: RootState) => entities.dayOffApplications;
export const getLoading = (state: RootState) => sltSlice(state).isFetching;
export const getUpdating = (state: RootState) => sltSlice(state).isUpdating;
export const getError = (state: RootState) => sltSlice(state).error;
export const sltUnansweredApplication = (state: RootState) => sltSlice(state).unanswered;
export const getDayOffApplicationsList = (state: RootState) => sltSlice(state).list;
export const sltDayOffApplicationFromId = (state: RootState, {applicationId}: {applicationId: string}) =>
  getDayOffApplicationsList(state)[applicationId];

const sltOwn = createSelector([getDayOffApplicationsList, sltCurrUserId], (list, userId) =>
  Object.values(list)
    .filter(application => application.userId === userId)
    .sort(by(({startDate}) => startDate)),
);
const ownWith = (status: DayOffApplicationStatus) =>
  createSelector([sltOwn], applications => applications.filter(application => application.status === status));
export const getPendingDayOffApplicationsForUser = ownWith(DayOffApplicationStatus.PENDING);
export const getDeclinedDayOffApplicationsForUser = ownWith(DayOffApplicationStatus.REJECTED);
