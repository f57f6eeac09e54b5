import {createAction} from '@reduxjs/toolkit';
import type {Action} from 'redux';
import {createSelector} from 'reselect';
import type {RootState} from '../app/rootReducer';
import {sessionLogout} from '../auth/state/actions';
import {createAsyncAction} from '../core/asyncAction';
import type {Records} from '../core/entitySlice';
import {requestFlow} from '../core/requestFlow';
import {by} from '../core/values';

/** A language that the service offers. */
export interface Language {
  code: string;
  name: string;
  order: number;
}

export const fetchLanguages = createAsyncAction<void, Records<Language>>('Fetch Languages');
/** Picked on the welcome screen; nothing once it has been carried into the user's settings. */
export const storePreAuthLanguage = createAction<Language | undefined>('Store preauth language');

interface LanguagesState {
  readonly languages: Records<Language>;
  readonly preauthLanguage?: Language;
}

export const languages = (state: LanguagesState = {languages: {}}, action: Action): LanguagesState => {
  if (fetchLanguages.success.match(action)) return {...state, languages: action.payload};
  if (storePreAuthLanguage.match(action)) return {...state, preauthLanguage: action.payload};
  // it was the last user's choice
  if (sessionLogout.match(action)) return {...state, preauthLanguage: undefined};
  return state;
};

export const sltLanguagesRoot = (state: RootState) => state.languages;
export const sltLanguages = (state: RootState) => state.languages.languages;
export const sltPreAuthLanguage = (state: RootState) => state.languages.preauthLanguage;
export const sltLanguagesSortedByOrder = createSelector([sltLanguages], list =>
  Object.values(list).sort(by(({order}) => order)),
);

export const fetchLanguagesFlow = requestFlow(fetchLanguages, 'newestOnly', ({languages: service}) => service.list());
