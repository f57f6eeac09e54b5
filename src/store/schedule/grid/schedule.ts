import {createAction} from '@reduxjs/toolkit';
import type {Action} from 'redux';
import {
  getCurrWeekStart,
  getDateKey,
  makeMomentTzConstructor,
  momentLocal,
  type DateKey,
  type OrgMomenttz,
} from '@/core/dates';
import {showOrgDetails} from '@/store/profile/actions';
import {cloneWeekSuccess} from '../actions';

interface ScheduleState {
  /**
   * The Monday of the week on show. Null until the organisation is known, so that the sign-in does without the date
   * library, which starts slowly.
   */
  readonly monday: DateKey | null;
  /** False as long as the present week is shown, and the next one once that has begun. */
  readonly isChosen: boolean;
}

export const setCurrentWeek = createAction('Set Current Schedule Week', (monday: DateKey, isChosen = true) => ({
  payload: monday,
  meta: {isChosen},
}));

export const getPresentMonday = (momenttz: OrgMomenttz = momentLocal) => getDateKey(getCurrWeekStart(momenttz));

export const schedule = (state: ScheduleState = {monday: null, isChosen: false}, action: Action): ScheduleState => {
  if (setCurrentWeek.match(action)) return {monday: action.payload, ...action.meta};
  if (cloneWeekSuccess.match(action)) {
    const {clonedWeekStart, newWeekStart} = action.payload;
    // a copy takes the place of its original, unless the user has turned to another week while it was made
    return (state.monday ?? clonedWeekStart) === clonedWeekStart ? {monday: newWeekStart, isChosen: true} : state;
  }
  // until now the week was the present one in the phone's time zone
  if (showOrgDetails.success.match(action) && action.payload.timezone && !state.isChosen) {
    return {...state, monday: getPresentMonday(makeMomentTzConstructor(action.payload.timezone))};
  }
  return state;
};
