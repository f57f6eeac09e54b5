import {combineEpics} from 'redux-observable';
import {track} from '@/core/analytics';
import {firstReceived} from '@/core/entitySlice';
import {dayOffApplicationsSchemaKey, dayOffsSchemaKey, type DayOff, type DayOffApplication} from '@/model/leave';
import {sltCurrUser} from '@/store/auth/selectors';
import {sltOrgAndSectionProperties} from '@/store/profile/selectors';
import type {RootState} from '@/store/rootReducer';
import {getFirstNameFromId} from '@/store/team/selectors';
import {getFullName} from '@/store/team/users';
import {tracker} from '@/store/tracking/tracker';
import * as actions from './actions';
import {sltDayOffTypeFromId} from './leaveTypeSelectors';

const describe = (state: RootState, {userId, typeId, reason}: DayOffApplication | DayOff) => ({
  assignedUser: getFirstNameFromId(state, {userId}),
  typeId,
  dayOffTypeName: sltDayOffTypeFromId(state, {typeId})?.name ?? '',
  reason,
  ...sltOrgAndSectionProperties(state),
});

const applicationTracker = (
  {success}: typeof actions.createDayOffApplicationFamily | typeof actions.approveDayOffApplicationFamily,
  event: string,
  decide: (state: RootState) => object = () => ({}),
) =>
  tracker(success.match, (action, state) => {
    const application = firstReceived<DayOffApplication>(action.payload, dayOffApplicationsSchemaKey);
    if (!application) return;
    const {dayTypeBreakdowns, startDate, endDate, hoursPerDay: hours} = application;
    track(event, {
      ...describe(state, application),
      ...decide(state),
      dayTypeBreakdowns,
      startDate,
      endDate,
      hours,
    });
  });
const byApprover = (state: RootState) => ({decicidingUser: getFullName(sltCurrUser(state))});

export const leaveTrackers = combineEpics(
  applicationTracker(actions.approveDayOffApplicationFamily, 'Off / Leave Approved', byApprover),
  applicationTracker(actions.rejectDayOffApplicationFamily, 'Off / Leave Rejected', byApprover),
  applicationTracker(actions.createDayOffApplicationFamily, 'Off / Leave Applied'),
  tracker(actions.createDayOff.success.match, (action, state) => {
    const dayOff = firstReceived<DayOff>(action.payload, dayOffsSchemaKey);
    if (!dayOff) return;
    const {date, dayType, hours} = dayOff;
    track('Off / Leave Assigned', {...describe(state, dayOff), date, dayType, hours});
  }),
);
