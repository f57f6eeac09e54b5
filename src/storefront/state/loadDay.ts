import type {Moment} from 'moment';
import type {RootState} from '../../app/rootReducer';
import type {Dispatch, GetState} from '../../app/store';
import {getDateKey, getStartAndEndOfDayTz} from '../../core/dates';
import {fetchEars} from '../../daily/state/editAttendance';
import {fetchApprovableDayOffApplications} from '../../leave/state/approvals';
import {fetchDayoffsInOrg} from '../../leave/state/dayOffOperations';
import {sltIsAppTourRunning} from '../../onboarding/state/selectors';
import {forgetShift} from '../../schedule/state/actions';
import {fetchShifts} from '../../schedule/state/shiftOperations';
import {fetchWeeks} from '../../schedule/state/weekOperations';
import {CLOCK_REQUEST_STATUS} from '../../store/constants';
import {shiftsSchemaKey} from '../../store/schemas';
import {sltOrgSections} from '../../store/selectors/sections';
import {sltShifts} from '../../store/selectors/shifts';
import {fetchOrgWorkMoreRequests} from '../../timesheet/state/actions';
import {fetchClockRequests} from '../../timesheet/state/clockRequestOperations';
import {loadNotifications} from '../../wall/state/notifications';
import {listDayAggregates} from './actions';

/** What the bell counts. */
export const loadNews = () => (dispatch: Dispatch) => {
  void dispatch(loadNotifications());
  void dispatch(fetchApprovableDayOffApplications());
};

const findShiftsOf = (day: Moment, state: RootState) => {
  const sections = sltOrgSections(state);
  return Object.values(sltShifts(state)).filter(
    ({sectionId = '', timeStart}) => sectionId in sections && day.isSame(timeStart, 'day'),
  );
};

// Both tell whether the schedule came.

/** The whole organisation's day, so that another section can be looked at without waiting. */
export const loadDay = (day: Moment) => async (dispatch: Dispatch, getState: GetState) => {
  const date = getDateKey(day);
  const {start, end} = getStartAndEndOfDayTz(day);
  // a tour has a shift of its own, which the service does not know
  const known = sltIsAppTourRunning(getState()) ? [] : findShiftsOf(day, getState());
  // those of every day: what others have decided meanwhile goes
  void dispatch(fetchClockRequests([CLOCK_REQUEST_STATUS.PENDING]));
  const shifts = dispatch(fetchShifts(start, end));
  void dispatch(fetchDayoffsInOrg(date, date));
  dispatch(fetchOrgWorkMoreRequests.request({startDate: date, endDate: date}));
  void dispatch(fetchEars({startDate: date, endDate: date}));
  const listed = await shifts;
  if (!listed) return false;
  const isGone = ({id}: {id: string}) => !(id in (listed[shiftsSchemaKey] ?? {}));
  known.filter(isGone).forEach(({id}) => dispatch(forgetShift({id})));
  return true;
};

/** What only the section on show needs. */
export const loadSectionDay = (day: Moment, sectionId: string) => async (dispatch: Dispatch) => {
  const date = getDateKey(day);
  const weeks = dispatch(fetchWeeks(getDateKey(day.clone().startOf('isoWeek')), true));
  dispatch(listDayAggregates.request({sectionId, start: date, end: date}));
  return Boolean(await weeks);
};
