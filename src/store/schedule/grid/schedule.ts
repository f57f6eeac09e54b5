import {createAction} from '@reduxjs/toolkit';
import type {Moment} from 'moment';
import type {Action} from 'redux';
import {getCurrWeekStart, makeMomentTzConstructor, momentLocal, type OrgMomenttz} from '@/core/dates';
import {showOrgDetails} from '@/store/profile/actions';

/** The first and the last moment of the week on show. The days are the organisation's, but their times are in UTC. */
interface ScheduleWeek {
  start: Moment;
  end: Moment;
}
interface ScheduleState {
  /** Null until the organisation is known. So the sign-in does without the date library, which starts slowly. */
  readonly current: ScheduleWeek | null;
  /** True once the user has turned to another week. */
  readonly isChosen: boolean;
}

export const loadNextScheduleWeek = createAction('Load Next Schedule Week');
const loadPreviousScheduleWeek = createAction('Load Previous Schedule Week');
export const setCurrentWeek = createAction<ScheduleWeek>('Set Current Schedule Week');

const weekFrom = (start: Moment): ScheduleWeek => ({start, end: start.clone().endOf('isoWeek')});
export const presentWeek = (momenttz: OrgMomenttz = momentLocal) => weekFrom(getCurrWeekStart(momenttz));
/** Turns to a later week, or with a negative number to an earlier one. */
const turned = ({current}: ScheduleState, weeks: number): ScheduleState => {
  const {start, end} = current ?? presentWeek();
  return {current: {start: start.clone().add(weeks, 'weeks'), end: end.clone().add(weeks, 'weeks')}, isChosen: true};
};

export const schedule = (state: ScheduleState = {current: null, isChosen: false}, action: Action): ScheduleState => {
  if (loadNextScheduleWeek.match(action)) return turned(state, 1);
  if (loadPreviousScheduleWeek.match(action)) return turned(state, -1);
  if (setCurrentWeek.match(action)) return {current: action.payload, isChosen: true};
  // until now the week was the present one in the phone's time zone
  if (showOrgDetails.success.match(action) && action.payload.timezone && !state.isChosen) {
    const current = presentWeek(makeMomentTzConstructor(action.payload.timezone));
    return state.current?.start.isSame(current.start) ? state : {...state, current};
  }
  return state;
};
