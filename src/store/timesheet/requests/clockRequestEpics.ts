import {requestFlow} from '@/store/requestFlow';
import {listOrgByTimeRange} from './clockRequestActions';

export const orgClockRequestsEpics = requestFlow(
  listOrgByTimeRange,
  'newestOnly',
  ({clockRequests}, {timeStart, timeEnd}) => clockRequests.listOrgByTimeRange(timeStart, timeEnd),
);
