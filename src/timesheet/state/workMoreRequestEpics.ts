/*
 * Answers fetchOrgWorkMoreRequests by passing its query to the endpoint that lists the requests
 * for the timesheet.
 */
import {requestFlow} from '../../core/requestFlow';
import {workMoreRequests} from '../endpoints/timesheets';
import {fetchOrgWorkMoreRequests} from './actions';

export const fetchOrgWorkMoreRequestsFlow = requestFlow(fetchOrgWorkMoreRequests, 'newestOnly', (_endpoints, query) =>
  workMoreRequests.listForOrgTimesheet(query),
);
