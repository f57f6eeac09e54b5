import {combineEpics} from 'redux-observable';
import {authEpics} from '../auth/state/epics';
import {authTrackers} from '../auth/state/trackers';
import type {AppEpic} from '../core/requestFlow';
import {engagementEpics} from '../engagement/state';
import {onboardingEpics} from '../onboarding/state/epics';
import {profileEpics} from '../profile/state/epics';
import {weeksEpics} from '../schedule/state/weekEpics';
import {applicationEpics} from '../store/epics';
import {fetchLanguagesFlow} from '../store/languages';
import {teamEpics} from '../team/state/epics';
import {announcementEpics} from '../wall/state/announcements';
import {measurementEpics} from './measurements';

/** Every epic of the app. They see an action in this order, after the reducers have applied it. */
export const rootEpic: AppEpic = combineEpics(
  applicationEpics,
  authTrackers,
  authEpics,
  fetchLanguagesFlow,
  teamEpics,
  measurementEpics,
  profileEpics,
  weeksEpics,
  onboardingEpics,
  announcementEpics,
  engagementEpics,
);
