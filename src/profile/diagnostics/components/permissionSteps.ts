import type {TFunction} from 'i18next';
import {getPlatform} from '@/platform/platform';

/** Returns for each permission the steps that lead to it in the phone's settings. */
export const permissionSteps = (t: TFunction) => {
  if (getPlatform() === 'ios') {
    const app = [t('Open the Settings app.'), t('Search on Rostiva App')];
    return {
      location: [...app, t('Tap on "Location".'), t('Switch on the "While Using the App" option.')],
      preciseLocation: [...app, t('Tap on "Location".'), t('Switch on the "Precise Location"')],
      camera: [...app, t('Switch on the Camera')],
    };
  }
  const permissions = [
    t('Open the Settings app.'),
    t('Search on App Management or Apps and tap on it.'),
    t('Search for Rostiva app'),
    t('Tap on "Permission".'),
  ];
  return {
    location: [...permissions, t('Tap on "Location" and select on "While Using the App" option.')],
    preciseLocation: [],
    camera: [...permissions, t('Tap on "Camera" and select "While Using the App" option.')],
  };
};
