import type {Moment} from 'moment';
import {getDateKey, getStartAndEndOfDayTz} from '@/core/dates';
import {withTimeout} from '@/core/retry';
import {noop} from '@/core/values';
import {CLOCK_REQUEST_STATUS} from '@/model/clockRequest';
import {shiftsSchemaKey} from '@/model/shift';
import {fetchEars} from '@/store/daily/editAttendanceOperations';
import {fetchDayoffsInOrg} from '@/store/leave/dayOffOperations';
import {sltIsAppTourRunning} from '@/store/onboarding/selectors';
import type {RootState} from '@/store/rootReducer';
import {forgetShift} from '@/store/schedule/actions';
import {fetchShiftsByRange} from '@/store/schedule/shifts/shiftOperations';
import {sltShifts} from '@/store/schedule/shifts/shiftSelectors';
import {fetchWeeks} from '@/store/schedule/weeks/weekOperations';
import {sltOrgSections} from '@/store/sections/sectionSelectors';
import type {Dispatch, GetState} from '@/store/storeAccess';
import {fetchOrgWorkMoreRequests} from '@/store/timesheet/actions';
import {fetchClockRequests} from '@/store/timesheet/requests/clockRequestOperations';
import {listDayAggregates} from './actions';

/** How long the day's shifts wait for its requests, in milliseconds. */
const PATIENCE = 2000;

const findShiftsOf = (day: Moment, state: RootState) => {
  const sections = sltOrgSections(state);
  return Object.values(sltShifts(state)).filter(
    ({sectionId = '', timeStart}) => sectionId in sections && day.isSame(timeStart, 'day'),
  );
};

// Both functions below resolve to whether the schedule could be loaded.

/** Loads the day of the whole organisation, so that the user can turn to another section without waiting. */
export const loadDay = (day: Moment) => async (dispatch: Dispatch, getState: GetState) => {
  const date = getDateKey(day);
  const {start, end} = getStartAndEndOfDayTz(day);
  // a tour has a shift of its own, which the service does not know
  const known = sltIsAppTourRunning(getState()) ? [] : findShiftsOf(day, getState());
  // the pending requests of all days, so that those which others have decided meanwhile disappear
  const requests = dispatch(fetchClockRequests([CLOCK_REQUEST_STATUS.PENDING]));
  const shifts = dispatch(fetchShiftsByRange(start, end));
  void dispatch(fetchDayoffsInOrg(date, date));
  dispatch(fetchOrgWorkMoreRequests.request({startDate: date, endDate: date}));
  void dispatch(fetchEars({startDate: date, endDate: date}));
  const listed = await shifts;
  if (!listed) return false;
  const isGone = ({id}: {id: string}) => !(id in (listed[shiftsSchemaKey] ?? {}));
  known.filter(isGone).forEach(({id}) => dispatch(forgetShift({id})));
  // requests stand above the shifts: coming later, they would push these away from under the finger
  await withTimeout(requests, PATIENCE).catch(noop);
  return true;
};

/** Loads what only the section on show needs. */
export const loadSectionDay = (day: Moment, sectionId: string) => async (dispatch: Dispatch) => {
  const date = getDateKey(day);
  const weeks = dispatch(fetchWeeks(getDateKey(day.clone().startOf('isoWeek')), true));
  dispatch(listDayAggregates.request({sectionId, start: date, end: date}));
  return Boolean(await weeks);
};
