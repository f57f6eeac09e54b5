import {useTranslation} from 'react-i18next';
import {Spinner} from '@/common/placeholders/Spinner';
import {DiagnosticDataField, SmallButton} from './DiagnosticDataField';
import {PositionField} from './PositionField';
import {useAsyncDiagnosticData} from './useAsyncDiagnosticData';

/** Shows how the phone is connected and, once the user asks for it, where it is. */
export const ConnectionRows = ({mayKnowLocation}: {mayKnowLocation: boolean}) => {
  const {t} = useTranslation();
  const {connectionType, wifiName, wifiAddress, cellularCarrier, ...data} = useAsyncDiagnosticData(mayKnowLocation);
  const names: Record<string, string> = {wifi: 'Wi-Fi', cellular: 'Cellular', none: t('No internet connection')};
  return (
    <>
      <DiagnosticDataField name={t('Check your coordinates')}>
        {data.isWatchingPosition ? (
          <Spinner size="small" height={44} />
        ) : (
          <SmallButton text={t('Watch Position')} onPress={data.watchLocation} />
        )}
      </DiagnosticDataField>
      {(data.position || data.positionError) && <PositionField {...data} />}
      <DiagnosticDataField name={t('Internet Connection')} value={names[connectionType] ?? connectionType} />
      {connectionType === 'wifi' && (
        <>
          <DiagnosticDataField name={t('Wi-Fi Name')} value={wifiName} />
          <DiagnosticDataField name={t('Router Address (BSSID)')} value={wifiAddress} />
        </>
      )}
      {connectionType === 'cellular' && <DiagnosticDataField name={t('Cellular Carrier')} value={cellularCarrier} />}
    </>
  );
};
