import type {RootState} from '@/store/rootReducer';
import type {Dispatch, GetState} from '@/store/storeAccess';
import {fetchOrgDiscrepancies, requestUserTimesheet} from './orgTimesheetActions';
import {sltDaysOnShow, sltTimesheetQuery} from './orgTimesheetSelectors';

/** Asks for somebody's hours, and for what is to be looked at in a timesheet that was opened. */
export const getHoursRequests = (userId: string, state: RootState) => {
  const query = sltTimesheetQuery(state);
  const hours = requestUserTimesheet(userId, sltDaysOnShow(state));
  return query ? [hours, fetchOrgDiscrepancies.request(query)] : [hours];
};

/** For when nobody knows whether the service has taken a change. */
export const refetchHours = (userId?: string | null) => (dispatch: Dispatch, getState: GetState) => {
  if (userId) getHoursRequests(userId, getState()).forEach(request => dispatch(request));
};
