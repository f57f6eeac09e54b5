import {createAction} from '@reduxjs/toolkit';
import type {Action} from 'redux';
import {createSelector} from 'reselect';
import type {RootState} from '../app/rootReducer';
import {sessionLogout} from '../auth/state/actions';
import {createAsyncAction} from '../core/asyncAction';
import type {Records} from '../core/entitySlice';
import {requestFlow} from '../core/requestFlow';
import {by} from '../core/values';
import {updateOwnUserSettings} from '../profile/state/actions';

/** A language that the service offers. */
export interface Language {
  code: string;
  name: string;
  order: number;
}

export const fetchLanguages = createAsyncAction<void, Records<Language>>('Fetch Languages');
/** Picked on the welcome screen; it holds until the user's settings have it. */
export const storePreAuthLanguage = createAction<Language | undefined>('Store preauth language');

interface LanguagesState {
  readonly languages: Records<Language>;
  readonly preauthLanguage?: Language;
}

export const languages = (state: LanguagesState = {languages: {}}, action: Action): LanguagesState => {
  if (fetchLanguages.success.match(action)) return {...state, languages: action.payload};
  if (storePreAuthLanguage.match(action)) return {...state, preauthLanguage: action.payload};
  // by now it stands in the user's settings, or a newer choice does; or it was the last user's choice
  if (updateOwnUserSettings.success.match(action) || sessionLogout.match(action)) {
    return {...state, preauthLanguage: undefined};
  }
  return state;
};

export const sltLanguagesRoot = (state: RootState) => state.languages;
export const sltLanguages = (state: RootState) => state.languages.languages;
export const sltPreAuthLanguage = (state: RootState) => state.languages.preauthLanguage;
export const sltLanguagesSortedByOrder = createSelector([sltLanguages], list =>
  Object.values(list).sort(by(({order}) => order)),
);

export const fetchLanguagesFlow = requestFlow(fetchLanguages, 'newestOnly', ({languages: service}) => service.list());
