// The schedule of the outlet and the week in which an unscheduled clock-in happened. Staff can only join a published one.
import {getDateKey, getWeekStartFromDateMomenttz} from '@/core/dates';
import type {ClockRequest} from '@/model/clockRequest';
import {WEEK_STATUS} from '@/model/week';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import type {RootState} from '@/store/rootReducer';
import {fetchWeekAt} from '@/store/schedule/weeks/weekOperations';
import {sltAllWeeks} from '@/store/schedule/weeks/weekSelectors';

const timeOf = ({ClockInRecord, createdAt}: ClockRequest) => ClockInRecord?.time ?? createdAt;

export const sltWeekOfClockRequest = (state: RootState, request: ClockRequest) => {
  const monday = getDateKey(getWeekStartFromDateMomenttz(makeOrgMomenttz(state), timeOf(request)));
  return Object.values(sltAllWeeks(state)).find(
    ({sectionId, start}) => sectionId === request.sectionId && start === monday,
  );
};
export const sltIsWeekOfClockRequestPublished = (state: RootState, request: ClockRequest) =>
  sltWeekOfClockRequest(state, request)?.status === WEEK_STATUS.PUBLISHED;

export const fetchWeekOfClockRequest = (request: ClockRequest) => fetchWeekAt(request.sectionId, timeOf(request));
