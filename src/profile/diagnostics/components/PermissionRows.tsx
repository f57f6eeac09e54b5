import {useTranslation} from 'react-i18next';
import type {usePermissionManager} from '@/common/hooks/usePermissionManager';
import {notify} from '@/core/notify';
import {openSettings} from '@/core/openSettings';
import {getPlatform} from '@/platform/platform';
import {DiagnosticDataField, PermissionStatusIcon} from './DiagnosticDataField';
import {PermissionEnableGuide} from './PermissionEnableGuide';
import {permissionSteps} from './permissionSteps';

interface PermissionRowProps {
  name: string;
  isGranted: boolean;
  guide: string;
  steps: readonly string[];
  onPress: () => void;
}
const PermissionRow = ({name, isGranted, guide, steps, onPress}: PermissionRowProps) => (
  <>
    <DiagnosticDataField name={name}>
      <PermissionStatusIcon enabled={isGranted} />
    </DiagnosticDataField>
    {!isGranted && <PermissionEnableGuide title={guide} steps={steps} onPress={onPress} />}
  </>
);

/** Lists the permissions that the app needs. If one is missing, a guide tells how to give it. */
export const PermissionRows = ({permissions}: {permissions: ReturnType<typeof usePermissionManager>}) => {
  const {t} = useTranslation();
  const steps = permissionSteps(t);
  return (
    <>
      <PermissionRow
        name={t('Location Permission')}
        isGranted={permissions.isLocationPermissionGranted}
        guide={t('How to turn on Location Permission')}
        steps={steps.location}
        onPress={() => void permissions.requestLocationPermission().catch(notify)}
      />
      {getPlatform() === 'ios' && (
        <PermissionRow
          name={t('Precise Location')}
          isGranted={permissions.isPreciseLocationEnabled}
          guide={t('How to turn on Precise Location')}
          steps={steps.preciseLocation}
          onPress={openSettings}
        />
      )}
      <PermissionRow
        name={t('Camera Permission')}
        isGranted={permissions.isCameraPermissionGranted}
        guide={t('How to turn on Camera Permission')}
        steps={steps.camera}
        onPress={() => void permissions.requestCameraPermission().catch(notify)}
      />
    </>
  );
};
