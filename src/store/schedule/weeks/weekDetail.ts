import type {Action} from 'redux';
import {boilerplaterize} from '@/core/asyncAction';
import type {ContractType} from '@/model/user';

// The filter of the week's shifts: which of the staff the manager is looking for.

export const NAME = 'weekDetail';

interface Filter {
  readonly userIds: readonly string[];
  readonly contractTypes: readonly ContractType[];
  readonly roleIds: readonly string[];
  /** Whether its bar is shown. What was chosen counts also while it is not. */
  readonly open: boolean;
}
interface WeekDetailState {
  readonly filter: Filter;
}

export const actionTypes = {
  UPDATE_FILTER_USERS: 'shift/UPDATE_FILTER_USERS',
  UPDATE_FILTER_CONTRACTTYPES: 'shift/UPDATE_FILTER_CONTRACTTYPES',
  UPDATE_FILTER_ROLES: 'shift/UPDATE_FILTER_ROLES',
  RESET_FILTERS: 'shift/RESET_FILTERS',
  TOGGLE_FILTER: 'shift/TOGGLE_FILTER',
  PREVIEW: 'shift/PREVIEW',
  EXPORT: 'shift/EXPORT',
} as const;

interface Export {
  /** The week. */
  id: string;
  format: 'csv' | 'pdf';
  withWorkHours: boolean;
}
export const actions = {
  updateFilterUser: (userIds: readonly string[]) => boilerplaterize(actionTypes.UPDATE_FILTER_USERS, {userIds}),
  updateFilterContractType: (contractTypes: readonly ContractType[]) =>
    boilerplaterize(actionTypes.UPDATE_FILTER_CONTRACTTYPES, {contractTypes}),
  updateFilterRoles: (roleIds: readonly string[]) => boilerplaterize(actionTypes.UPDATE_FILTER_ROLES, {roleIds}),
  toggleFilter: (open: boolean) => boilerplaterize(actionTypes.TOGGLE_FILTER, {open}),
  resetFilter: () => boilerplaterize(actionTypes.RESET_FILTERS),
  // these two only tell analytics
  previewSchedule: (meta: {weekId: string}) => boilerplaterize(actionTypes.PREVIEW, {}, meta),
  exportSchedule: (meta: Export) => boilerplaterize(actionTypes.EXPORT, {}, meta),
};

const initialState: WeekDetailState = {filter: {userIds: [], contractTypes: [], roleIds: [], open: false}};

const updates: readonly string[] = [
  actionTypes.UPDATE_FILTER_USERS,
  actionTypes.UPDATE_FILTER_CONTRACTTYPES,
  actionTypes.UPDATE_FILTER_ROLES,
  actionTypes.TOGGLE_FILTER,
];

export const reducer = (state = initialState, action: Action<string>): WeekDetailState => {
  if (action.type === actionTypes.RESET_FILTERS) return initialState;
  if (!updates.includes(action.type)) return state;
  return {filter: {...state.filter, ...(action as unknown as {payload: Partial<Filter>}).payload}};
};
