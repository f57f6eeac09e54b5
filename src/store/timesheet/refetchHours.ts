import type {RootState} from '@/store/rootReducer';
import type {Dispatch, GetState} from '@/store/storeAccess';
import {fetchOrgDiscrepancies, requestUserTimesheet} from './orgTimesheetActions';
import {sltDaysOnShow, sltTimesheetQuery} from './orgTimesheetSelectors';

/** Returns the requests that load people's hours again. If a timesheet was opened, its discrepancies are loaded too. */
export const getHoursRequests = (userIds: readonly string[], state: RootState) => {
  const query = sltTimesheetQuery(state);
  const hours = userIds.map(userId => requestUserTimesheet(userId, sltDaysOnShow(state)));
  return query && hours.length ? [...hours, fetchOrgDiscrepancies.request(query)] : hours;
};

/** Loads somebody's hours after a change of which nobody knows whether the service has taken it. */
export const refetchHours = (userId?: string | null) => (dispatch: Dispatch, getState: GetState) => {
  if (userId) getHoursRequests([userId], getState()).forEach(request => dispatch(request));
};
