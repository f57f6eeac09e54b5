import {combineEpics} from 'redux-observable';
import {authEpics} from '../auth/state/epics';
import type {AppEpic} from '../core/requestFlow';
import {profileEpics} from '../profile/state/epics';
import {applicationEpics} from '../store/epics';
import {fetchLanguagesFlow} from '../store/languages';
import {teamEpics} from '../team/state/epics';
import {measurementEpics} from './measurements';

/** Every epic of the app. They see an action in this order, after the reducers have applied it. */
export const rootEpic: AppEpic = combineEpics(
  applicationEpics,
  authEpics,
  fetchLanguagesFlow,
  teamEpics,
  measurementEpics,
  profileEpics,
);
