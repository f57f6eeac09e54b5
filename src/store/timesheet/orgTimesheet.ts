import type {Action} from 'redux';
import {messageOf} from '@/core/apiError';
import type {DateKey} from '@/core/dates';
import type {UserTimesheetSummary} from '@/model/timesheet';
import {overrideShiftTimecard} from './actions';
import * as actions from './orgTimesheetActions';

export interface GenericRequestState {
  readonly status: 'idle' | 'loading' | 'succeeded' | 'failed';
  /** The reason, once it has failed. */
  readonly error: string | null;
}
const idle: GenericRequestState = {status: 'idle', error: null};
const loading: GenericRequestState = {status: 'loading', error: null};
const succeeded: GenericRequestState = {status: 'succeeded', error: null};
const failed = (error: unknown): GenericRequestState => ({status: 'failed', error: messageOf(error)});

interface OrgTimesheetState {
  /** Missing until somebody chooses other days than the present week. */
  readonly startDate?: DateKey;
  readonly endDate?: DateKey;
  /** The days and outlets that the roster was asked for. */
  readonly query?: actions.TimesheetQuery;
  readonly fetchTimesheetRosterState: GenericRequestState;
  /** The people who have a timesheet on these days, in the service's order. */
  readonly fetchUserTimesheetStates: readonly {userId: string; state: GenericRequestState}[];
  readonly userTimesheetSummary: Readonly<Record<string, UserTimesheetSummary>>;
  /** How many shifts of each person a manager has to look at. */
  readonly discrepancies: Readonly<Record<string, number>>;
  readonly overrideShiftTimecardState: GenericRequestState;
  readonly isExporting: boolean;
}

const initialState: OrgTimesheetState = {
  fetchTimesheetRosterState: idle,
  fetchUserTimesheetStates: [],
  userTimesheetSummary: {},
  discrepancies: {},
  overrideShiftTimecardState: idle,
  isExporting: false,
};

/** Notes how far a person's timesheet has come. With `isNew` somebody who is not listed yet is added. */
const withUser = (state: OrgTimesheetState, userId: string, request: GenericRequestState, isNew = false) => {
  const states = state.fetchUserTimesheetStates;
  const changed = states.map(entry => (entry.userId === userId ? {...entry, state: request} : entry));
  const isListed = states.some(entry => entry.userId === userId);
  const added = isNew && !isListed ? [{userId, state: request}] : [];
  return {...state, fetchUserTimesheetStates: [...changed, ...added]};
};

export const orgTimesheet = (state = initialState, action: Action): OrgTimesheetState => {
  const {fetchTimesheetRoster, fetchUserTimesheet, fetchOrgDiscrepancies, exportTsCsvDetail} = actions;
  if (actions.updateTimesheetDateFilter.match(action)) return {...state, ...action.payload};

  if (fetchTimesheetRoster.request.match(action)) {
    const query = action.payload;
    const isSameRange = query.from === state.query?.from && query.to === state.query.to;
    const isSameList = isSameRange && query.staffSectionIds?.join() === state.query?.staffSectionIds?.join();
    return {
      ...state,
      query,
      fetchTimesheetRosterState: loading,
      // the rows of the same days and outlet stay until the new roster has come. Hours stand only under the days that they
      // were worked on
      fetchUserTimesheetStates: isSameList ? state.fetchUserTimesheetStates : [],
      userTimesheetSummary: isSameRange ? state.userTimesheetSummary : {},
      discrepancies: query === state.query ? state.discrepancies : {},
    };
  }
  if (fetchTimesheetRoster.success.match(action)) {
    const shown = state.fetchUserTimesheetStates.filter(entry => entry.state.status !== 'idle');
    const shownIds = new Set(shown.map(({userId}) => userId));
    const fetchUserTimesheetStates = action.payload.map(userId => ({
      userId,
      state: shownIds.has(userId) ? loading : idle,
    }));
    return {...state, fetchTimesheetRosterState: succeeded, fetchUserTimesheetStates};
  }
  if (fetchTimesheetRoster.failure.match(action)) {
    return {...state, fetchTimesheetRosterState: failed(action.payload)};
  }

  if (fetchUserTimesheet.request.match(action)) return withUser(state, action.payload.userId, loading, true);
  if (fetchUserTimesheet.success.match(action)) {
    const {payload: summary, meta: userId = ''} = action;
    const userTimesheetSummary = {...state.userTimesheetSummary, [userId]: summary};
    return {...withUser(state, userId, succeeded), userTimesheetSummary};
  }
  if (fetchUserTimesheet.failure.match(action)) return withUser(state, action.meta ?? '', failed(action.payload));

  if (fetchOrgDiscrepancies.success.match(action)) return {...state, discrepancies: action.payload};

  if (overrideShiftTimecard.request.match(action)) return {...state, overrideShiftTimecardState: loading};
  if (overrideShiftTimecard.success.match(action)) return {...state, overrideShiftTimecardState: succeeded};
  if (overrideShiftTimecard.failure.match(action)) {
    return {...state, overrideShiftTimecardState: failed(action.payload)};
  }

  if (exportTsCsvDetail.request.match(action)) return {...state, isExporting: true};
  if (exportTsCsvDetail.success.match(action) || exportTsCsvDetail.failure.match(action)) {
    return {...state, isExporting: false};
  }
  return state;
};
