import type {Native} from '../native';
import {granted} from './permissions';

export const createCamera = ({onView}: Native) => {
  onView('ViewManagerAdapter_ExpoCamera', (_view, fire) => fire('topCameraReady', {}));
  return {
    ExpoCamera: {
      getCameraPermissionsAsync: granted,
      requestCameraPermissionsAsync: granted,
      /** What the native view takes from the app, and tells it. */
      viewConfig: {
        validAttributes: {facing: true, ratio: true},
        directEventTypes: {topCameraReady: {registrationName: 'onCameraReady'}},
      },
    },
  };
};
