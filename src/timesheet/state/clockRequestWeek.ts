// The schedule of the outlet and the week in which an unscheduled clock-in happened. Staff can only join a published one.
import type {RootState} from '../../app/rootReducer';
import type {Dispatch, GetState} from '../../app/store';
import {callService} from '../../core/callService';
import {getDateKey} from '../../core/dates';
import {weeks} from '../../schedule/endpoints/weeks';
import {fetchWeeks} from '../../schedule/state/actions';
import {sltAllWeeks} from '../../schedule/state/weekSelectors';
import {WEEK_STATUS} from '../../store/constants';
import {makeOrgMomenttz} from '../../store/selectors/orgTime';
import type {ClockRequest} from './clockRequests';

/**
 * The time of the clock-in decides the week, and the creation time of the request stands in where
 * there is none. ISO weeks start on Monday, so a clock-in on a Sunday belongs to the week that
 * began six days before.
 */
const getMonday = (state: RootState, {ClockInRecord, createdAt}: ClockRequest) =>
  makeOrgMomenttz(state)(ClockInRecord?.time ?? createdAt).startOf('isoWeek');

export const sltWeekOfClockRequest = (state: RootState, request: ClockRequest) => {
  const monday = getDateKey(getMonday(state, request));
  // Section and Monday must both match. The result is undefined while the store holds no such
  // week.
  return Object.values(sltAllWeeks(state)).find(
    ({sectionId, start}) => sectionId === request.sectionId && start === monday,
  );
};
/**
 * Also false while the week is not in the store, so false alone does not tell an unpublished week
 * from one that has not been loaded.
 */
export const sltIsWeekOfClockRequestPublished = (state: RootState, request: ClockRequest) =>
  sltWeekOfClockRequest(state, request)?.status === WEEK_STATUS.PUBLISHED;

export const fetchWeekOfClockRequest = (request: ClockRequest) => (dispatch: Dispatch, getState: GetState) => {
  const monday = getMonday(getState(), request);
  return callService(dispatch, fetchWeeks, () => weeks.showV3(request.sectionId, monday, monday));
};
