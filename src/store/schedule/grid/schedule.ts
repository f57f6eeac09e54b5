import {createAction} from '@reduxjs/toolkit';
import type {Action} from 'redux';
import type {DateKey} from '@/core/dates';

interface ScheduleState {
  /** The Monday of the week on show. Null until somebody comes to the schedule: then it is the present week. */
  readonly monday: DateKey | null;
  /** True while the user has turned to another week than the present one. */
  readonly isChosen: boolean;
}

export const setCurrentWeek = createAction<ScheduleState>('Set Current Schedule Week');

export const schedule = (state: ScheduleState = {monday: null, isChosen: false}, action: Action): ScheduleState =>
  setCurrentWeek.match(action) ? action.payload : state;
