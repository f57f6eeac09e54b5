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
  /** True once the user has turned to another week. */
  readonly isChosen: boolean;
}

export const setCurrentWeek = createAction<DateKey>('Set Current Schedule Week');

export const getPresentMonday = (momenttz: OrgMomenttz = momentLocal) => getDateKey(getCurrWeekStart(momenttz));

export const schedule = (state: ScheduleState = {monday: null, isChosen: false}, action: Action): ScheduleState => {
  if (setCurrentWeek.match(action)) return {monday: action.payload, isChosen: true};
  // a copy takes the place of its original, unless the user has turned to another week while it was made
  if (cloneWeekSuccess.match(action) && (!state.isChosen || state.monday === action.payload.clonedWeekStart)) {
    return {monday: action.payload.newWeekStart, isChosen: true};
  }
  // until now the week was the present one in the phone's time zone
  if (showOrgDetails.success.match(action) && action.payload.timezone && !state.isChosen) {
    return {...state, monday: getPresentMonday(makeMomentTzConstructor(action.payload.timezone))};
  }
  return state;
};
