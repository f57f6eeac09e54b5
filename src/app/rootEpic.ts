import {combineEpics} from 'redux-observable';
import {authEpics} from '../auth/state/epics';
import {authTrackers} from '../auth/state/trackers';
import {clockFlowEpics} from '../cico/state/clockFlow';
import {clockTrackers} from '../cico/state/clockTrackers';
import {submissionEpics} from '../cico/state/submissions';
import {claimsModuleEpics} from '../claims/state/epics';
import {payrollEpics} from '../claims/state/payroll';
import type {AppEpic} from '../core/requestFlow';
import {engagementEpics} from '../engagement/state';
import {onboardingEpics} from '../onboarding/state/epics';
import {profileEpics} from '../profile/state/epics';
import {employeeScheduleEpics} from '../schedule/state/employeeEpics';
import {weeksEpics} from '../schedule/state/weekEpics';
import {applicationEpics} from '../store/epics';
import {fetchLanguagesFlow} from '../store/languages';
import {teamEpics} from '../team/state/epics';
import {orgClockRequestsEpics} from '../timesheet/state/clockRequestEpics';
import {fetchOrgWorkMoreRequestsFlow} from '../timesheet/state/workMoreRequestEpics';
import {announcementEpics} from '../wall/state/announcements';
import {ackPendingCompAnnouncementFlow} from '../wall/state/compulsory';
import {announcementTrackers} from '../wall/state/trackers';
import {measurementEpics} from './measurements';

/** Every epic of the app. They see an action in this order, after the reducers have applied it. */
export const rootEpic: AppEpic = combineEpics(
  applicationEpics,
  authTrackers,
  authEpics,
  fetchLanguagesFlow,
  teamEpics,
  submissionEpics,
  orgClockRequestsEpics,
  fetchOrgWorkMoreRequestsFlow,
  clockTrackers,
  measurementEpics,
  profileEpics,
  weeksEpics,
  employeeScheduleEpics,
  onboardingEpics,
  ackPendingCompAnnouncementFlow,
  announcementEpics,
  announcementTrackers,
  clockFlowEpics,
  claimsModuleEpics,
  payrollEpics,
  engagementEpics,
);
