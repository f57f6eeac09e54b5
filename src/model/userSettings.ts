import {entity} from '@/core/normalise';

/** The signed-in user's own settings, which follow them to another phone. */
export interface UserSettings {
  languageCode: string | null;
  /** The code that names them when they win another business for Rostiva. */
  referralCode: string | null;
  /** Shaking the phone opens the support chat. */
  enableMobileShakeInteraction: boolean;
}

export const userSettingsSchemaKey = 'UserSettings';
export const userSettingSchema = entity(userSettingsSchemaKey);
