import i18n from '@/core/i18n';
import {showToast} from '@/core/toast';
import {isLocationOn} from '@/platform/location';
import {requestPermission} from '@/platform/permissions';
import {getPlatform} from '@/platform/platform';

/** Whether photos may be taken. Who refuses is told what follows. */
export const requestCameraPermission = async () => {
  const isGranted = await requestPermission('camera', {
    title: i18n.t('Permission to use camera'),
    message: i18n.t('Rostiva needs access to your camera to help you upload profile picture'),
  }).catch(() => false);
  if (!isGranted) showToast(i18n.t('Cannot use camera!'));
  return isGranted;
};

/**
 * Whether the phone may be located, which is also asked before it names its Wi-Fi network. Who refuses, or has switched
 * location off, is told where to change that. No position is waited for: indoors that takes long, and may fail.
 */
export const requestLocationPermissions = async (title: string, onError: (title: string, subtitle: string) => void) => {
  const isGranted = (await requestPermission('location')) && (await isLocationOn());
  if (!isGranted) {
    onError(
      title,
      getPlatform() === 'android'
        ? i18n.t('Open Settings > Connections > Location')
        : i18n.t('Open iPhone Settings > Privacy > Location Services > Rostiva > Allow location access'),
    );
  }
  return isGranted;
};
