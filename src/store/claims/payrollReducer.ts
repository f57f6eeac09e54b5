import type {Action} from 'redux';
import type {PayrunParticipant} from '@/model/payroll';
import {fetchOwnPayruns} from './actions';

interface PayrollState {
  readonly loading: boolean;
  /** The last answer could not be had. */
  readonly hasFailed: boolean;
  /** What `list` is about. */
  readonly year?: number;
  readonly list: readonly PayrunParticipant[];
}
const initialState: PayrollState = {loading: false, hasFailed: false, list: []};

export const payrollReducer = (state = initialState, action: Action): PayrollState => {
  if (fetchOwnPayruns.request.match(action)) {
    const {year} = action.payload;
    // one year's payslips must not stand under another
    return {loading: true, hasFailed: false, year, list: year === state.year ? state.list : initialState.list};
  }
  if (fetchOwnPayruns.success.match(action)) return {...state, loading: false, list: action.payload};
  if (fetchOwnPayruns.failure.match(action)) return {...state, loading: false, hasFailed: true};
  return state;
};
