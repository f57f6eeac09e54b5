import * as links from '@/platform/links';
import {notify} from './notify';

/** This app's page in the phone's settings. */
export const openSettings = () =>
  void links.openSettings().catch((error: unknown) => notify(new Error('Error opening app settings'), {error}));
