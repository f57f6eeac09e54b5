import {messageOf} from '@/core/apiError';
import {callService} from '@/core/callService';
import {showErrorToast} from '@/core/errorToast';
import {isCancelled} from '@/core/sessionScope';
import type {RootState} from '@/store/rootReducer';
import {fetchShiftsLegacy} from '@/store/schedule/actions';
import type {Dispatch} from '@/store/storeAccess';
import {acknowledgeShiftsFamily} from './actions';
import {bringRecords, findListedSlots} from './bringRecords';
import {FETCH_MY_TIMESHEET_FAILURE, fetchUserTimesheetSummarySuccess} from './myTimesheet';
import {isMyTimesheetOnShow} from './myTimesheetSelectors';
import type {DayRange} from './orgTimesheetActions';
import {shiftRecordsApi, timesheetsApi} from './timesheetsApi';

/** Loads what somebody worked on some days. Hours of days that are no longer on show are dropped. */
export const fetchMyTimesheet =
  (range: DayRange, userId: string) => async (dispatch: Dispatch, getState: () => RootState) => {
    dispatch(fetchShiftsLegacy.request());
    const listed = findListedSlots(getState(), userId, range);
    try {
      const {entities, summary} = await timesheetsApi.getUserTimesheetData(range, userId);
      for (const action of bringRecords(entities, listed)) dispatch(action);
      if (isMyTimesheetOnShow(getState(), range))
        dispatch(fetchUserTimesheetSummarySuccess({[userId]: summary}, range));
    } catch (error) {
      if (isCancelled(error)) return;
      dispatch(fetchShiftsLegacy.failure(messageOf(error)));
      if (isMyTimesheetOnShow(getState(), range))
        dispatch(showErrorToast(messageOf(error), error, FETCH_MY_TIMESHEET_FAILURE));
    }
  };

/** Returns whether the service has taken it. */
export const acknowledgeShifts = (ids: readonly string[]) => async (dispatch: Dispatch) =>
  Boolean(await callService(dispatch, acknowledgeShiftsFamily, () => shiftRecordsApi.acknowledgeShifts(ids)));
