import i18n from '../core/i18n';
import {showToast} from '../core/toast';
import {getPosition} from '../platform/location';
import {requestPermission} from '../platform/permissions';
import {getPlatform} from '../platform/platform';
import {PositionErrorCode, type PositionError} from '../platform/positionError';

/** Whether photos may be taken. Who refuses is told what follows. */
export const requestCameraPermission = async () => {
  const isGranted = await requestPermission('camera', {
    title: i18n.t('Permission to use camera'),
    message: i18n.t('Rostiva needs access to your camera to help you upload profile picture'),
  }).catch(() => false);
  if (!isGranted) showToast(i18n.t('Cannot use camera!'));
  return isGranted;
};

/** Has the phone ask for the location where that is still open, and says what to do when there is none. */
export const requestLocationPermissions = (title: string, onError: (title: string, subtitle: string) => void) =>
  getPosition().then(
    () => undefined,
    ({code, message}: PositionError) => {
      if (code !== PositionErrorCode.PERMISSION_DENIED) return onError('Unknown Location Error', message);
      return onError(
        title,
        getPlatform() === 'android'
          ? i18n.t('Open Settings > Connections > Location')
          : i18n.t('Open iPhone Settings > Privacy > Location Services > Rostiva > Allow location access'),
      );
    },
  );
