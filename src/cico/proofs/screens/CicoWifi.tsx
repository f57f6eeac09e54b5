import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {useOnFalseListener} from '@/common/hooks/conditionListeners';
import {useScreenTracking} from '@/common/hooks/focusEvents';
import {useGoBack, useScreenParams} from '@/common/hooks/navigation';
import {useWifi} from '@/common/hooks/useWifi';
import {FullPageLoader} from '@/common/placeholders/FullPageLoader';
import {ClockSupport} from '@/common/support/ClockSupport';
import {TrackingEventTypes} from '@/core/analytics';
import {notify} from '@/core/notify';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {getClockInOrClockOutResult} from '@/store/cico/cicoActionTypes';
import {handOverProof} from '@/store/cico/handOverProof';
import {DailyRoutes} from '@/store/navigation/routes';
import type {Dispatch} from '@/store/storeAccess';
import {CICO_EVENTS} from '@/store/tracking/criticalFlowTrackings';
import {useLockWhileWaiting} from '../../components/useLockWhileWaiting';

/** Proves by the phone's Wi-Fi network that the employee is at the outlet. The service knows the outlet's networks. */
export const CicoWifi = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const goBack = useGoBack();
  const {cicoActionType} = useScreenParams(DailyRoutes.WIFI_CICO);
  const {isUpdatingWifi, wifiName: name, wifiAddress: address, isExplained} = useWifi();
  useScreenTracking('CICO Wifi', TrackingEventTypes.CRITICAL_FLOW_CICO);
  useLockWhileWaiting();

  useOnFalseListener(isUpdatingWifi, () => {
    if (name && address) {
      dispatch(handOverProof({WIFI: {accessPoint: {name, address}}}, CICO_EVENTS.WIFI_SUCCESS));
      return;
    }
    if (isExplained) return goBack();
    const title = getClockInOrClockOutResult(cicoActionType, t('Unable to clock in'), t('Unable to clock out'), '');
    const subtitle = t('You are not connected to wifi. Please connect and try again');
    notify(new Error(subtitle), {errorClass: 'WifiClockError'});
    dispatch(showModalAction(ModalTypes.TEXT_MODAL, {title, subtitle, onClose: goBack}));
  });

  return (
    <FullPageLoader>
      <ClockSupport message={'Hi! I have an issue with connecting to wifi.\nAction: {{ cicoActionType }}'} />
    </FullPageLoader>
  );
};
