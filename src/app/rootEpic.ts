import {combineEpics} from 'redux-observable';
import type {AppEpic} from '../core/requestFlow';
import {applicationEpics} from '../store/epics';
import {fetchLanguagesFlow} from '../store/languages';
import {measurementEpics} from './measurements';

/** Every epic of the app. They see an action in this order, after the reducers have applied it. */
export const rootEpic: AppEpic = combineEpics(applicationEpics, fetchLanguagesFlow, measurementEpics);
