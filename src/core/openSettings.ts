import {openSettingsPage} from '@/platform/links';
import {notify} from './notify';

/** Opens this app's page in the phone's settings, where the user can change its permissions. */
export const openSettings = () =>
  void openSettingsPage().catch((error: unknown) => notify(new Error('Error opening app settings'), {error}));
