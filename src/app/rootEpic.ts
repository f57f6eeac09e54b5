import {combineEpics} from 'redux-observable';
import {catchError} from 'rxjs';
import {authEpics} from '../auth/state/epics';
import {authTrackers} from '../auth/state/trackers';
import {clockFlowEpics} from '../cico/state/clockFlow';
import {clockTrackers} from '../cico/state/clockTrackers';
import {submissionEpics} from '../cico/state/submissions';
import {claimsModuleEpics} from '../claims/state/epics';
import {payrollEpics} from '../claims/state/payroll';
import {notify} from '../core/notify';
import type {AppEpic} from '../core/requestFlow';
import {engagementEpics} from '../engagement/state';
import {leaveTrackers} from '../leave/state/trackers';
import {onboardingEpics} from '../onboarding/state/epics';
import {accessPointEpics} from '../profile/state/accessPointOperations';
import {profileEpics} from '../profile/state/epics';
import {fetchReferralRewardsFlow} from '../profile/state/referralRewards';
import {syncCalendarEpics} from '../profile/state/syncCalendar';
import {profileTrackers} from '../profile/state/trackers';
import {answerFormsFlow} from '../schedule/state/createShifts';
import {employeeScheduleEpics} from '../schedule/state/employeeEpics';
import {shiftCategoriesEpics, shiftsEpics} from '../schedule/state/shiftEpics';
import {scheduleTrackers} from '../schedule/state/trackers';
import {weeksEpics} from '../schedule/state/weekEpics';
import {notesEpics} from '../schedule/state/weekNotes';
import {applicationEpics} from '../store/epics';
import {fetchLanguagesFlow} from '../store/languages';
import {sectionSalesStatEpics, storefrontTrackers} from '../storefront/state/epics';
import {teamEpics} from '../team/state/epics';
import {orgClockRequestsEpics} from '../timesheet/state/clockRequestEpics';
import {orgTimesheetEpics} from '../timesheet/state/orgTimesheetEpics';
import {specialTagsEpics} from '../timesheet/state/specialTagEpics';
import {timesheetExportEpics} from '../timesheet/state/timesheetExport';
import {workMoreRequestsEpics} from '../timesheet/state/workMoreRequestEpics';
import {announcementEpics} from '../wall/state/announcements';
import {ackPendingCompAnnouncementFlow} from '../wall/state/compulsory';
import {announcementTrackers} from '../wall/state/trackers';
import {measurementEpics} from './measurements';

/** Every epic of the app. They see an action in this order, after the reducers have applied it. */
const groups: readonly AppEpic[] = [
  applicationEpics,
  authTrackers,
  authEpics,
  fetchLanguagesFlow,
  teamEpics,
  submissionEpics,
  orgClockRequestsEpics,
  specialTagsEpics,
  timesheetExportEpics,
  orgTimesheetEpics,
  workMoreRequestsEpics,
  clockTrackers,
  measurementEpics,
  profileEpics,
  accessPointEpics,
  profileTrackers,
  syncCalendarEpics,
  fetchReferralRewardsFlow,
  weeksEpics,
  notesEpics,
  shiftsEpics,
  answerFormsFlow,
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

/** A fault in one group ends no other: it is reported, and the group goes on with the next action. */
const guarded =
  (epic: AppEpic): AppEpic =>
  (action$, state$, endpoints) =>
    epic(action$, state$, endpoints).pipe(
      catchError((error, restarted) => {
        notify(error);
        return restarted;
      }),
    );

export const rootEpic: AppEpic = combineEpics(...groups.map(guarded));
