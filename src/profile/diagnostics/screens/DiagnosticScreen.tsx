import type {ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useNavigate} from '@/common/hooks/navigation';
import {usePermissionManager} from '@/common/hooks/usePermissionManager';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import {momentLocal} from '@/core/dates';
import {buildConfig} from '@/platform/buildConfig';
import {getDeviceInformation} from '@/platform/device';
import {getDeviceTimeZone} from '@/platform/locale';
import {getPlatform} from '@/platform/platform';
import {sltHasGms, sltHasHms} from '@/store/app/selectors';
import {ProfileRoutes} from '@/store/navigation/routes';
import {ConnectionRows} from '../components/ConnectionRows';
import {DiagnosticDataField, PermissionStatusIcon, SmallButton} from '../components/DiagnosticDataField';
import {PermissionRows} from '../components/PermissionRows';

/** Lists what the app needs of the phone to clock in, and whether the phone has it. */
export const DiagnosticScreen = () => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const {bottom} = useSafeAreaInsets();
  const permissions = usePermissionManager();
  const hasGms = useTypedSelector(sltHasGms);
  const hasHms = useTypedSelector(sltHasHms);
  return (
    <ScrollView contentContainerStyle={[styles.content, {paddingBottom: bottom + theme.spacing.regular}]}>
      <PermissionRows permissions={permissions} />
      <DiagnosticDataField name={t('Check your camera')}>
        <SmallButton text={t('Check Camera')} onPress={() => navigate(ProfileRoutes.DIAGNOSTIC_CAMERA)} />
      </DiagnosticDataField>
      {getPlatform() === 'android' && (
        <>
          <DiagnosticDataField name={t('Google Play Services')}>
            <PermissionStatusIcon enabled={Boolean(hasGms)} />
          </DiagnosticDataField>
          <DiagnosticDataField name={t('Huawei Services')}>
            <PermissionStatusIcon enabled={Boolean(hasHms)} />
          </DiagnosticDataField>
        </>
      )}
      <Heading>{t('Internet Information')}</Heading>
      <ConnectionRows mayKnowLocation={permissions.isLocationPermissionGranted} />
      <DeviceInformation />
    </ScrollView>
  );
};

const DeviceInformation = () => {
  const {t} = useTranslation();
  const {system, brand, model} = getDeviceInformation();
  return (
    <>
      <Heading>{t('Device Information')}</Heading>
      <DiagnosticDataField name={t('App Version')} value={buildConfig.VERSION} />
      <DiagnosticDataField name={t('OS Version')} value={system} />
      <DiagnosticDataField name={t('Device Brand')} value={brand} />
      <DiagnosticDataField name={t('Device Model')} value={model} />
      <DiagnosticDataField name={t('Device Time')} value={momentLocal().format('DD-MMM-YYYY, hh:mm:ss A')} />
      <DiagnosticDataField name={t('Device Timezone')} value={getDeviceTimeZone()} />
    </>
  );
};

const Heading = ({children}: {children: ReactNode}) => (
  <Typography.BodyL role="heading" color={theme.color.navy} style={styles.heading}>
    {children}
  </Typography.BodyL>
);

const styles = StyleSheet.create({
  content: {padding: theme.spacing.regular, gap: theme.spacing.micro},
  heading: {marginTop: theme.spacing.small},
});
