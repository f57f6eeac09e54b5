import {createSelector} from 'reselect';
import {sltIsManagerOrOwner} from '../../auth/state/selectors';
import {sltNextInLineApprovableApplicationsToDisplay} from '../../leave/state/approvers';
import {getPendingClockRequestsGroupedByDay} from '../../timesheet/state/clockRequestSelectors';

/** What waits for the signed-in user: leave applications, and days with clock-ins that nobody had planned. */
export const sltPendingRequestsCount = createSelector(
  [sltIsManagerOrOwner, getPendingClockRequestsGroupedByDay, sltNextInLineApprovableApplicationsToDisplay],
  (isManager, days, applications) => (isManager ? days.length + applications.length : 0),
);
