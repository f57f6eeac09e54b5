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
  // by now it stands in the user's settings, or a newer choice does; or it was the last user's choice
  if (updateOwnUserSettings.success.match(action) || sessionLogout.match(action)) {
    return {...state, preauthLanguage: undefined};
  }
  return state;
};
