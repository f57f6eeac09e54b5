import {createSelector} from 'reselect';
import {sltIsManagerOrOwner} from '@/store/auth/selectors';
import {sltNextInLineApprovableApplicationsToDisplay} from '@/store/leave/approvalSelectors';
import {getPendingClockRequestsGroupedByDay} from '@/store/timesheet/requests/clockRequestSelectors';

/** What waits for the signed-in user: leave applications, and days with clock-ins that nobody had planned. */
export const sltPendingRequestsCount = createSelector(
  [sltIsManagerOrOwner, getPendingClockRequestsGroupedByDay, sltNextInLineApprovableApplicationsToDisplay],
  (isManager, days, applications) => (isManager ? days.length + applications.length : 0),
);
