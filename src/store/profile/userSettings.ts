import type {Action} from 'redux';
import type {UserSettings} from '@/model/userSettings';
import {fetchOwnUserSettings, generateReferralCode, updateOwnUserSettings} from './actions';

interface UserSettingsState {
  readonly own: UserSettings | null;
  readonly isLoading: boolean;
}

const families = [fetchOwnUserSettings, updateOwnUserSettings, generateReferralCode];

export const userSettings = (
  state: UserSettingsState = {own: null, isLoading: false},
  action: Action,
): UserSettingsState => {
  if (updateOwnUserSettings.request.match(action)) return {...state, isLoading: true};
  if (updateOwnUserSettings.failure.match(action)) return {...state, isLoading: false};
  for (const {success} of families) if (success.match(action)) return {own: action.payload, isLoading: false};
  return state;
};
