import {combineEpics} from 'redux-observable';
import {concatMap, filter, of} from 'rxjs';
import {requestFlow, type AppEpic} from '@/store/requestFlow';
import {fetchShifts} from '@/store/schedule/actions';
import {fetchOrgWorkMoreRequests} from '../actions';
import {sltEndDate, sltStartDate} from '../orgTimesheetSelectors';
import {approveWorkMoreRequest, fetchPendingWorkMoreRequests, rejectWorkMoreRequest} from './workMoreRequestActions';

const approveWorkMoreRequestsFlow = requestFlow(approveWorkMoreRequest, 'together', ({workMoreRequests}, approval) =>
  workMoreRequests.approve(approval),
);
const rejectWorkMoreRequestsFlow = requestFlow(rejectWorkMoreRequest, 'together', ({workMoreRequests}, id) =>
  workMoreRequests.reject(id),
);
const fetchOrgWorkMoreRequestsFlow = requestFlow(fetchOrgWorkMoreRequests, 'newestOnly', ({workMoreRequests}, query) =>
  workMoreRequests.listForOrgTimesheet(query),
);
const fetchPendingWorkMoreRequestsFlow = requestFlow(
  fetchPendingWorkMoreRequests,
  'newestOnly',
  ({workMoreRequests}, query) => workMoreRequests.listPendingWorkMoreRequests(query),
);

/** Loads again what a decision has changed in the timesheet. */
const reloadTimesheetFlow: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(action => approveWorkMoreRequest.success.match(action) || rejectWorkMoreRequest.success.match(action)),
    concatMap(action => {
      const [startDate, endDate] = [sltStartDate(state$.value), sltEndDate(state$.value)];
      const requests = fetchOrgWorkMoreRequests.request({startDate, endDate});
      return approveWorkMoreRequest.success.match(action)
        ? of(requests, fetchShifts.request({start: startDate, end: endDate}))
        : of(requests);
    }),
  );

export const workMoreRequestsEpics = combineEpics(
  approveWorkMoreRequestsFlow,
  rejectWorkMoreRequestsFlow,
  fetchOrgWorkMoreRequestsFlow,
  fetchPendingWorkMoreRequestsFlow,
  reloadTimesheetFlow,
);
