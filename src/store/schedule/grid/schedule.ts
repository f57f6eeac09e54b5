import {createAction} from '@reduxjs/toolkit';
import type {Action} from 'redux';
import type {DateKey} from '@/core/dates';
import {cloneWeekSuccess} from '../actions';

interface ScheduleState {
  /** The Monday of the week on show. Null until somebody comes to the schedule: then it is the present week. */
  readonly monday: DateKey | null;
  /** True while the user has turned to another week than the present one. */
  readonly isChosen: boolean;
}

export const setCurrentWeek = createAction('Set Current Schedule Week', (monday: DateKey, isChosen = true) => ({
  payload: monday,
  meta: {isChosen},
}));

export const schedule = (state: ScheduleState = {monday: null, isChosen: false}, action: Action): ScheduleState => {
  if (setCurrentWeek.match(action)) return {monday: action.payload, ...action.meta};
  if (cloneWeekSuccess.match(action)) {
    const {clonedWeekStart, newWeekStart} = action.payload;
    // a copy takes the place of its original, unless the user has turned to another week while it was made
    return (state.monday ?? clonedWeekStart) === clonedWeekStart ? {monday: newWeekStart, isChosen: true} : state;
  }
  return state;
};
