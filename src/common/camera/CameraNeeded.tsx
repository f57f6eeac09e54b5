import {useTranslation} from 'react-i18next';
import {View} from 'react-native';
import {openSettings} from '@/core/openSettings';
import {useDelayState} from '../hooks/useDelayState';
import {CameraNotice} from './CameraNotice';

/** Shown in place of the camera's picture while the app may not use the camera. */
export const CameraNeeded = () => {
  const {t} = useTranslation();
  // the phone takes a moment to tell whether the app may use it
  const isRefused = useDelayState(1000);
  if (!isRefused) return <View style={{flex: 1}} />;
  return (
    <CameraNotice
      text={t('Open Settings to give permission for us to access your camera.')}
      buttonText={t('Open Settings')}
      onPress={openSettings}
    />
  );
};
