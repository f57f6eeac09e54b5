// The schedule of the outlet and the week in which an unscheduled clock-in happened. Staff can only join a published one.
import {callService} from '@/core/callService';
import {getDateKey} from '@/core/dates';
import type {ClockRequest} from '@/model/clockRequest';
import {WEEK_STATUS} from '@/model/week';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import type {RootState} from '@/store/rootReducer';
import {fetchWeeksFamily} from '@/store/schedule/actions';
import {weeksApi} from '@/store/schedule/weeks/weeksApi';
import {sltAllWeeks} from '@/store/schedule/weeks/weekSelectors';
import type {Dispatch, GetState} from '@/store/storeAccess';

const getMonday = (state: RootState, {ClockInRecord, createdAt}: ClockRequest) =>
  makeOrgMomenttz(state)(ClockInRecord?.time ?? createdAt).startOf('isoWeek');

export const sltWeekOfClockRequest = (state: RootState, request: ClockRequest) => {
  const monday = getDateKey(getMonday(state, request));
  return Object.values(sltAllWeeks(state)).find(
    ({sectionId, start}) => sectionId === request.sectionId && start === monday,
  );
};
export const sltIsWeekOfClockRequestPublished = (state: RootState, request: ClockRequest) =>
  sltWeekOfClockRequest(state, request)?.status === WEEK_STATUS.PUBLISHED;

export const fetchWeekOfClockRequest = (request: ClockRequest) => (dispatch: Dispatch, getState: GetState) => {
  const monday = getMonday(getState(), request);
  return callService(dispatch, fetchWeeksFamily, () => weeksApi.showV3(request.sectionId, monday, monday));
};
