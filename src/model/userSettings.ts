import {entity} from '@/core/normalise';

export interface UserSettings {
  languageCode: string | null;
  referralCode: string | null;
  /** Shaking the phone opens the support chat. */
  enableMobileShakeInteraction: boolean;
}

export const userSettingsSchemaKey = 'UserSettings';
export const userSettingSchema = entity(userSettingsSchemaKey);
