import {createSelector} from 'reselect';
import {sltIsManagerOrOwner} from '@/store/auth/selectors';
import {sltNextInLineApprovableApplicationsToDisplay} from '@/store/leave/approvalSelectors';
import {getPendingClockRequestsGroupedByDay} from '@/store/timesheet/requests/clockRequestSelectors';

/** The number of decisions that wait for a manager: leave applications, and days with unscheduled clock-ins. */
export const sltPendingRequestsCount = createSelector(
  [sltIsManagerOrOwner, getPendingClockRequestsGroupedByDay, sltNextInLineApprovableApplicationsToDisplay],
  (isManager, days, applications) => (isManager ? days.length + applications.length : 0),
);
