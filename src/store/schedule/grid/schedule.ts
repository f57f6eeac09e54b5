import {createAction} from '@reduxjs/toolkit';
import type {Moment} from 'moment';
import type {Action} from 'redux';
import {getCurrWeekStart, makeMomentTzConstructor, momentLocal} from '@/core/dates';
import {showOrgDetails} from '@/store/profile/actions';

/** The first and the last moment of the week on show. The days are the organisation's, but their times are in UTC. */
interface ScheduleWeek {
  start: Moment;
  end: Moment;
}
interface ScheduleState {
  readonly current: ScheduleWeek;
  /** True once the user has turned to another week. */
  readonly isChosen: boolean;
}

export const loadNextScheduleWeek = createAction('Load Next Schedule Week');
const loadPreviousScheduleWeek = createAction('Load Previous Schedule Week');
export const setCurrentWeek = createAction<ScheduleWeek>('Set Current Schedule Week');

const weekFrom = (start: Moment): ScheduleWeek => ({start, end: start.clone().endOf('isoWeek')});
const moved = ({start, end}: ScheduleWeek, weeks: number) => ({
  start: start.clone().add(weeks, 'weeks'),
  end: end.clone().add(weeks, 'weeks'),
});

export const schedule = (
  state: ScheduleState = {current: weekFrom(getCurrWeekStart(momentLocal)), isChosen: false},
  action: Action,
): ScheduleState => {
  if (loadNextScheduleWeek.match(action)) return {current: moved(state.current, 1), isChosen: true};
  if (loadPreviousScheduleWeek.match(action)) return {current: moved(state.current, -1), isChosen: true};
  if (setCurrentWeek.match(action)) return {current: action.payload, isChosen: true};
  // until now the week was the present one in the phone's time zone
  if (showOrgDetails.success.match(action) && action.payload.timezone && !state.isChosen) {
    const start = getCurrWeekStart(makeMomentTzConstructor(action.payload.timezone));
    return start.isSame(state.current.start) ? state : {...state, current: weekFrom(start)};
  }
  return state;
};
