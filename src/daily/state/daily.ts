import {createReducer} from '@reduxjs/toolkit';
import type {RootState} from '../../app/rootReducer';
import {clockInClockOut} from '../../cico/state/actions';

interface DailyState {
  /** Why the last clock action failed, in the service's words. */
  readonly clockError: string;
}
const initialState: DailyState = {clockError: ''};

export const daily = createReducer(initialState, builder =>
  builder
    .addCase(clockInClockOut.request, () => initialState)
    .addCase(clockInClockOut.success, () => initialState)
    .addCase(clockInClockOut.failure, (_state, {payload: {message}}) => ({clockError: message})),
);

export const sltClockRecordError = (state: RootState) => state.daily.clockError;
