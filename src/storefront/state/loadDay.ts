import type {Moment} from 'moment';
import type {Dispatch} from '../../app/store';
import {getDateKey, getStartAndEndOfDayTz} from '../../core/dates';
import {fetchEars} from '../../daily/state/editAttendance';
import {fetchApprovableDayOffApplications} from '../../leave/state/approvals';
import {fetchDayoffsInOrg} from '../../leave/state/dayOffOperations';
import {ALL_SECTIONS} from '../../profile/state/profile';
import {fetchShifts} from '../../schedule/state/shiftOperations';
import {fetchWeeks} from '../../schedule/state/weekOperations';
import {CLOCK_REQUEST_STATUS} from '../../store/constants';
import {fetchOrgWorkMoreRequests} from '../../timesheet/state/actions';
import {fetchClockRequests} from '../../timesheet/state/clockRequestOperations';
import {loadNotifications} from '../../wall/state/notifications';
import {listDayAggregates} from './actions';

/** What the bell counts. */
export const loadNews = () => (dispatch: Dispatch) => {
  void dispatch(loadNotifications());
  void dispatch(fetchApprovableDayOffApplications());
};

/** The whole organisation's day, so that another section can be looked at without waiting. Tells whether it came. */
export const loadDay = (day: Moment) => async (dispatch: Dispatch) => {
  const date = getDateKey(day);
  const {start, end} = getStartAndEndOfDayTz(day);
  // those of every day: what others have decided meanwhile goes
  void dispatch(fetchClockRequests([CLOCK_REQUEST_STATUS.PENDING]));
  const shifts = dispatch(fetchShifts(start, end));
  void dispatch(fetchDayoffsInOrg(date, date));
  dispatch(fetchOrgWorkMoreRequests.request({startDate: date, endDate: date}));
  void dispatch(fetchEars({startDate: date, endDate: date}));
  return Boolean(await shifts);
};

/** What only the section on show needs. */
export const loadSectionDay = (day: Moment, sectionId: string) => (dispatch: Dispatch) => {
  if (sectionId === ALL_SECTIONS) return;
  const date = getDateKey(day);
  void dispatch(fetchWeeks(getDateKey(day.clone().startOf('isoWeek')), true));
  dispatch(listDayAggregates.request({sectionId, start: date, end: date}));
};
