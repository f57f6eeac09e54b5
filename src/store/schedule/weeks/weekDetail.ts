import {createAction, isAnyOf} from '@reduxjs/toolkit';
import type {Action} from 'redux';
import type {ContractType} from '@/model/user';

// The filter by which a manager finds certain staff in the week's shifts.

interface Filter {
  readonly userIds: readonly string[];
  readonly contractTypes: readonly ContractType[];
  readonly roleIds: readonly string[];
  /** Whether the filter bar is shown. The filter works also while it is hidden. */
  readonly open: boolean;
}
interface WeekDetailState {
  readonly filter: Filter;
}

interface Export {
  /** The id of the week. */
  id: string;
  format: 'csv' | 'pdf';
  withWorkHours: boolean;
}
export const weekDetailActions = {
  updateFilterUser: createAction('shift/UPDATE_FILTER_USERS', (userIds: readonly string[]) => ({payload: {userIds}})),
  updateFilterContractType: createAction(
    'shift/UPDATE_FILTER_CONTRACTTYPES',
    (contractTypes: readonly ContractType[]) => ({payload: {contractTypes}}),
  ),
  updateFilterRoles: createAction('shift/UPDATE_FILTER_ROLES', (roleIds: readonly string[]) => ({payload: {roleIds}})),
  toggleFilter: createAction('shift/TOGGLE_FILTER', (open: boolean) => ({payload: {open}})),
  resetFilter: createAction('shift/RESET_FILTERS'),
  // these two only tell analytics
  previewSchedule: createAction('shift/PREVIEW', (meta: {weekId: string}) => ({payload: {}, meta})),
  exportSchedule: createAction('shift/EXPORT', (meta: Export) => ({payload: {}, meta})),
};

const initialState: WeekDetailState = {filter: {userIds: [], contractTypes: [], roleIds: [], open: false}};

const {updateFilterUser, updateFilterContractType, updateFilterRoles, toggleFilter} = weekDetailActions;
const changesFilter = isAnyOf(updateFilterUser, updateFilterContractType, updateFilterRoles, toggleFilter);

export const weekDetail = (state = initialState, action: Action): WeekDetailState => {
  if (weekDetailActions.resetFilter.match(action)) return initialState;
  return changesFilter(action) ? {filter: {...state.filter, ...action.payload}} : state;
};
