import {sltLanguages} from '@/store/app/selectors';
import type {RootState} from '@/store/rootReducer';

const sltUserSettingsState = ({entities}: RootState) => entities.userSettings;
/** The user's own settings; null until they are loaded. */
export const sltOwnUserSettings = (state: RootState) => sltUserSettingsState(state).own;
/** @public */ export const sltIsUserSettingsLoading = (state: RootState) => sltUserSettingsState(state).isLoading;
export const sltUserLanguageCode = (state: RootState) => sltOwnUserSettings(state)?.languageCode || null;
/** The name of the user's language. */
export const sltUserLanguage = (state: RootState) =>
  sltLanguages(state)[sltUserLanguageCode(state) ?? '']?.name || null;
export const sltReferralCode = (state: RootState) => sltOwnUserSettings(state)?.referralCode || null;
