import type {Action} from 'redux';
import type {PayrunParticipant} from '@/model/payroll';
import {fetchOwnPayruns} from './actions';

interface PayrollState {
  readonly loading: boolean;
  /** The last list could not be loaded. */
  readonly hasFailed: boolean;
  /** The year of the payslips in `list`. */
  readonly year?: number;
  readonly list: readonly PayrunParticipant[];
}
const initialState: PayrollState = {loading: false, hasFailed: false, list: []};

export const payrollReducer = (state = initialState, action: Action): PayrollState => {
  if (fetchOwnPayruns.request.match(action)) {
    const {year} = action.payload;
    // the payslips of one year must not show under another
    return {loading: true, hasFailed: false, year, list: year === state.year ? state.list : initialState.list};
  }
  if (fetchOwnPayruns.success.match(action)) return {...state, loading: false, list: action.payload};
  if (fetchOwnPayruns.failure.match(action)) return {...state, loading: false, hasFailed: true};
  return state;
};
