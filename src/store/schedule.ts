import {createAction} from '@reduxjs/toolkit';
import type {Moment} from 'moment';
import type {Action} from 'redux';
import {momentLocal, momentutc} from '../core/dates';

/** The week that the schedule screens show: its first and last instant, with the days written in UTC. */
interface ScheduleWeek {
  start: Moment;
  end: Moment;
}

export const loadNextScheduleWeek = createAction('Load Next Schedule Week');
export const loadPreviousScheduleWeek = createAction('Load Previous Schedule Week');
export const setCurrentWeek = createAction<ScheduleWeek>('Set Current Schedule Week');

const thisWeek = (): ScheduleWeek => {
  const today = momentutc(momentLocal().format('YYYY-MM-DD'));
  return {start: today.clone().startOf('isoWeek'), end: today.clone().endOf('isoWeek')};
};
const moved = ({start, end}: ScheduleWeek, weeks: number) => ({
  start: start.clone().add(weeks, 'weeks'),
  end: end.clone().add(weeks, 'weeks'),
});

export const schedule = (
  state: {readonly current: ScheduleWeek} = {current: thisWeek()},
  action: Action,
): {readonly current: ScheduleWeek} => {
  if (loadNextScheduleWeek.match(action)) return {current: moved(state.current, 1)};
  if (loadPreviousScheduleWeek.match(action)) return {current: moved(state.current, -1)};
  return setCurrentWeek.match(action) ? {current: action.payload} : state;
};
