import type {Action} from 'redux';
import type {Records} from '@/core/entitySlice';
import type {Language} from '@/model/language';
import {sessionLogout} from '@/store/auth/actions';
import {updateOwnUserSettings} from '@/store/profile/actions';
import {fetchLanguages, storePreAuthLanguage} from './actions';

interface LanguagesState {
  readonly languages: Records<Language>;
  readonly preauthLanguage?: Language;
}

export const languages = (state: LanguagesState = {languages: {}}, action: Action): LanguagesState => {
  if (fetchLanguages.success.match(action)) return {...state, languages: action.payload};
  if (storePreAuthLanguage.match(action)) return {...state, preauthLanguage: action.payload};
  // the user's settings now hold a language, or the choice was that of a user who has signed out
  if (updateOwnUserSettings.success.match(action) || sessionLogout.match(action)) {
    return {...state, preauthLanguage: undefined};
  }
  return state;
};
