import type {Action} from 'redux';
import type {RootState} from '../../app/rootReducer';
import type {Dispatch} from '../../app/store';
import {boilerplaterize} from '../../core/asyncAction';
import {callService, messageOf} from '../../core/callService';
import {getDateKey, type DateKey} from '../../core/dates';
import {showErrorToast} from '../../core/errorToast';
import {isCancelled} from '../../core/sessionScope';
import {fetchShiftsLegacy} from '../../schedule/state/actions';
import {makeOrgMomenttz} from '../../store/selectors/orgTime';
import {shiftRecords, timesheets, type DayRange} from '../endpoints/timesheets';
import {acknowledgeShifts as acknowledgeFamily} from './actions';
import type {UserTimesheetSummary} from './hours';
import {bringRecords} from './records';

export const NAME = 'myTimesheet';
const UPDATE_MY_TIMESHEET_DATES = 'myTimesheet/UPDATE_MY_TIMESHEET_DATES';
const FETCH_USER_TIMESHEET_SUMMARY_SUCCESS = 'myTimesheet/FETCH_USER_TIMESHEET_SUMMARY_SUCCESS';
const FETCH_MY_TIMESHEET_FAILURE = 'FETCH_MY_TIMESHEET_FAILURE';

interface Dates {
  startDate: DateKey;
  endDate: DateKey;
}
interface MyTimesheetState extends Partial<Dates> {
  /** By user: of the one whose timesheet was fetched last. */
  readonly userTimesheetSummary: Readonly<Record<string, UserTimesheetSummary>>;
  /** The days that the summary is about. */
  readonly summaryRange?: DayRange;
  /** The days on show could not be fetched the last time. */
  readonly hasFailed: boolean;
}
type Summaries = MyTimesheetState['userTimesheetSummary'];

export const updateMyTimesheetDates = (dates: Dates) => boilerplaterize(UPDATE_MY_TIMESHEET_DATES, dates);
const fetchUserTimesheetSummarySuccess = (summaries: Summaries, range: DayRange) =>
  boilerplaterize(FETCH_USER_TIMESHEET_SUMMARY_SUCCESS, summaries, range);

type MyTimesheetAction =
  | Required<ReturnType<typeof updateMyTimesheetDates>>
  | Required<ReturnType<typeof fetchUserTimesheetSummarySuccess>>
  | Action<typeof FETCH_MY_TIMESHEET_FAILURE>;

const initialState: MyTimesheetState = {userTimesheetSummary: {}, hasFailed: false};

export const reducer = (state = initialState, received: Action): MyTimesheetState => {
  const action = received as MyTimesheetAction;
  switch (action.type) {
    case UPDATE_MY_TIMESHEET_DATES:
      return {...state, ...action.payload, hasFailed: false};
    case FETCH_USER_TIMESHEET_SUMMARY_SUCCESS:
      return {...state, userTimesheetSummary: action.payload, summaryRange: action.meta, hasFailed: false};
    case FETCH_MY_TIMESHEET_FAILURE:
      return {...state, hasFailed: true};
    default:
      return state;
  }
};

export const sltMyTimesheet = (state: RootState) => state[NAME];
/** Until the user chooses other days, the present week in the organisation's zone. */
export const getStartDate = (state: RootState) =>
  sltMyTimesheet(state).startDate ?? getDateKey(makeOrgMomenttz(state)().startOf('isoWeek'));
export const getEndDate = (state: RootState) =>
  sltMyTimesheet(state).endDate ?? getDateKey(makeOrgMomenttz(state)().endOf('isoWeek'));

const isOnShow = (state: RootState, {from, to}: DayRange) => getStartDate(state) === from && getEndDate(state) === to;

/** The hours of the days on show; nothing while only those of other days are known. */
export const sltKnownSummaries = (state: RootState) => {
  const {summaryRange, userTimesheetSummary} = sltMyTimesheet(state);
  return summaryRange && isOnShow(state, summaryRange) ? userTimesheetSummary : undefined;
};

/** Loads what somebody worked on some days. Hours of days that are no longer on show are dropped. */
export const fetchMyTimesheet =
  (range: DayRange, userId: string) => async (dispatch: Dispatch, getState: () => RootState) => {
    dispatch(fetchShiftsLegacy.request());
    try {
      const {entities, summary} = await timesheets.getUserTimesheetData(range, userId);
      for (const action of bringRecords(entities)) dispatch(action);
      if (isOnShow(getState(), range)) dispatch(fetchUserTimesheetSummarySuccess({[userId]: summary}, range));
    } catch (error) {
      if (isCancelled(error)) return;
      dispatch(fetchShiftsLegacy.failure(messageOf(error)));
      if (isOnShow(getState(), range)) dispatch(showErrorToast(messageOf(error), error, FETCH_MY_TIMESHEET_FAILURE));
    }
  };

/** Tells whether the service has taken it. */
export const acknowledgeShifts = (ids: readonly string[]) => async (dispatch: Dispatch) =>
  Boolean(await callService(dispatch, acknowledgeFamily, () => shiftRecords.acknowledgeShifts(ids)));
