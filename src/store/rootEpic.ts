import {combineEpics} from 'redux-observable';
import {catchError, filter, mergeMap, take} from 'rxjs';
import {notify} from '@/core/notify';
import {applicationEpics, fetchLanguagesFlow} from '@/store/app/epics';
import {setSessionToken} from '@/store/auth/actions';
import {authEpics} from '@/store/auth/epics';
import {authTrackers} from '@/store/auth/trackers';
import {clockFlowEpics} from '@/store/cico/clockFlow';
import {clockTrackers} from '@/store/cico/clockTrackers';
import {submissionEpics} from '@/store/cico/submissionEpics';
import {claimsModuleEpics, payrollEpics} from '@/store/claims/epics';
import {engagementEpics} from '@/store/engagement/epics';
import {leaveTrackers} from '@/store/leave/trackers';
import {onboardingEpics} from '@/store/onboarding/epics';
import {fetchReferralRewardsFlow, profileEpics, syncCalendarEpics} from '@/store/profile/epics';
import {profileTrackers} from '@/store/profile/trackers';
import {employeeScheduleEpics} from '@/store/schedule/employee/employeeEpics';
import {notesEpics} from '@/store/schedule/grid/weekNotes';
import {shiftCategoriesEpics, shiftsEpics} from '@/store/schedule/shifts/shiftEpics';
import {scheduleTrackers} from '@/store/schedule/trackers';
import {weeksEpics} from '@/store/schedule/weeks/weekEpics';
import {accessPointEpics} from '@/store/sections/accessPointOperations';
import {sectionEpics} from '@/store/sections/epics';
import {sectionSalesStatEpics, storefrontTrackers} from '@/store/storefront/epics';
import {teamEpics} from '@/store/team/epics';
import {orgTimesheetEpics} from '@/store/timesheet/orgTimesheetEpics';
import {orgClockRequestsEpics} from '@/store/timesheet/requests/clockRequestEpics';
import {workMoreRequestsEpics} from '@/store/timesheet/requests/workMoreRequestEpics';
import {specialTagsEpics} from '@/store/timesheet/timecard/specialTagEpics';
import {timesheetExportEpics} from '@/store/timesheet/timesheetExportEpics';
import {measurementEpics} from '@/store/tracking/measurements';
import {announcementEpics} from '@/store/wall/announcementEpics';
import {ackPendingCompAnnouncementFlow} from '@/store/wall/compulsoryAnnouncements';
import {announcementTrackers} from '@/store/wall/trackers';
import {answerAskersFlow} from './answerAskers';
import type {AppEpic} from './requestFlow';
import {repeatFailedLoadsFlow} from './startUpLoads';

/** The epics that run from the start. They see an action in this order, after the reducers have applied it. */
const always = [applicationEpics, authTrackers, authEpics, fetchLanguagesFlow, measurementEpics, repeatFailedLoadsFlow];

/** The others, which serve people who are signed in. They come after the first ones. */
const features = () => [
  teamEpics,
  submissionEpics,
  orgClockRequestsEpics,
  specialTagsEpics,
  timesheetExportEpics,
  orgTimesheetEpics,
  workMoreRequestsEpics,
  clockTrackers,
  profileEpics,
  sectionEpics,
  accessPointEpics,
  profileTrackers,
  syncCalendarEpics,
  fetchReferralRewardsFlow,
  weeksEpics,
  notesEpics,
  shiftsEpics,
  answerAskersFlow,
  shiftCategoriesEpics,
  employeeScheduleEpics,
  scheduleTrackers,
  leaveTrackers,
  onboardingEpics,
  ackPendingCompAnnouncementFlow,
  announcementEpics,
  announcementTrackers,
  sectionSalesStatEpics,
  storefrontTrackers,
  clockFlowEpics,
  claimsModuleEpics,
  payrollEpics,
  engagementEpics,
];

/** Keeps a fault in one group from stopping the others. It is reported, and the group goes on with the next action. */
const guarded =
  (epic: AppEpic): AppEpic =>
  (action$, state$, endpoints) =>
    epic(action$, state$, endpoints).pipe(
      catchError((error, restarted) => {
        notify(error);
        return restarted;
      }),
    );

/** Starts the epics of the features with the first session, so that the sign-in does not wait for them. */
const featuresFlow: AppEpic = (action$, state$, endpoints) =>
  action$.pipe(
    filter(setSessionToken.match),
    take(1),
    mergeMap(() => combineEpics(...features().map(guarded))(action$, state$, endpoints)),
  );

export const rootEpic: AppEpic = combineEpics(...always.map(guarded), featuresFlow);
