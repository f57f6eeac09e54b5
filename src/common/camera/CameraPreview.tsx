import {useState, type ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {notify} from '@/core/notify';
import {Camera, type CameraProps} from '@/platform/views/Camera';
import {CameraNotice} from './CameraNotice';

interface CameraPreviewProps extends Omit<CameraProps, 'onError'> {
  /** Drawn over the camera's picture. */
  children?: ReactNode;
}

/** Shows what the camera sees. If the camera can't start, it says so, and the user can try again. */
export const CameraPreview = ({facing = 'back', children, ...camera}: CameraPreviewProps) => {
  const {t} = useTranslation();
  const [failed, setFailed] = useState<typeof facing>();
  if (failed === facing) {
    return (
      <CameraNotice text={t('Cannot use camera!')} buttonText={t('Try again')} onPress={() => setFailed(undefined)} />
    );
  }
  const fail = (error: Error) => {
    notify(error, {errorClass: 'CameraStartError'});
    setFailed(facing);
  };
  return (
    <>
      <Camera {...camera} facing={facing} onError={fail} />
      {children}
    </>
  );
};
