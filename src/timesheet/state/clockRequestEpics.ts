/*
 * Answers a listOrgByTimeRange request by passing the start and end of its range to the clock
 * request endpoint.
 */
import {requestFlow} from '../../core/requestFlow';
import {clockRequests} from '../endpoints/clockRequests';
import {listOrgByTimeRange} from './clockRequestActions';

export const orgClockRequestsEpics = requestFlow(listOrgByTimeRange, 'newestOnly', (_endpoints, {timeStart, timeEnd}) =>
  clockRequests.listOrgByTimeRange(timeStart, timeEnd),
);
