import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {useTranslation} from 'react-i18next';
import {useDispatch, useStore} from 'react-redux';
import {RoundedButton} from '@/common/buttons/RoundedButton';
import {useScreenTracking} from '@/common/hooks/focusEvents';
import {useGoBack} from '@/common/hooks/navigation';
import {useDelayState} from '@/common/hooks/useDelayState';
import {usePermissionManager} from '@/common/hooks/usePermissionManager';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {useWatchPosition} from '@/common/hooks/useWatchPosition';
import {FullPageLoader, LoaderDescription, LoaderTitle} from '@/common/placeholders/FullPageLoader';
import {ClockSupport} from '@/common/support/ClockSupport';
import {theme} from '@/common/theme';
import {TrackingEventTypes} from '@/core/analytics';
import {notify} from '@/core/notify';
import {openSettings} from '@/core/openSettings';
import type {Position} from '@/platform/location';
import {getPlatform} from '@/platform/platform';
import type {PositionError} from '@/platform/positionError';
import {hideModalAction, showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {getModalType} from '@/store/app/selectors';
import {showModal} from '@/store/app/showModal';
import {trackCicoStep} from '@/store/cico/cicoTracking';
import {GeoClockError} from '@/store/cico/clockErrors';
import {isLocationCorrect} from '@/store/cico/geofence';
import {handOverProof} from '@/store/cico/handOverProof';
import {sltAuthIds} from '@/store/profile/selectors';
import type {RootState} from '@/store/rootReducer';
import {getLocationBySectionId} from '@/store/sections/locationSelectors';
import type {Dispatch} from '@/store/storeAccess';
import {CICO_EVENTS} from '@/store/tracking/criticalFlowTrackings';
import {useCico} from '../../components/useCico';
import {useLockWhileWaiting} from '../../components/useLockWhileWaiting';
import {useSpoofDetectionWithNavigation} from '../components/useSpoofDetectionWithNavigation';

/** How often the position is reported, so that the support team can help somebody who can't clock in. */
const REPORT_INTERVAL = 10_000;

/** Proves by the phone's position that the employee is at the outlet. Whoever is there has nothing to press. */
export const CicoGeofenceScreen = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const goBack = useGoBack();
  const isFocused = useIsFocused();
  const {section} = useCico();
  const fence = useTypedCachedSelector(getLocationBySectionId, {sectionId: section?.id ?? ''});
  const {getState} = useStore<RootState>();
  const getOpenModal = () => getModalType(getState());
  const ids = useTypedSelector(sltAuthIds);
  const {isLocationPermissionGranted, isPreciseLocationEnabled, requestLocationPermission} = usePermissionManager();
  const permissions = {isLocationPermissionGranted, isPreciseLocationEnabled};
  const checkAndHandleSpoofing = useSpoofDetectionWithNavigation();
  const [isProven, setIsProven] = useState(false);
  const lastPosition = useRef<Position>(undefined);
  useScreenTracking('CICO Geofence', TrackingEventTypes.CRITICAL_FLOW_CICO);
  useLockWhileWaiting();

  const [start, stop, isWatching] = useWatchPosition({
    onWatchStartSuccess: position => {
      if (checkAndHandleSpoofing(position)) {
        hideMap();
        return stop();
      }
      lastPosition.current = position;
      if (fence && isLocationCorrect(fence, position)) accept();
      else if (!getOpenModal()) dispatch(showWhatToDo());
    },
    onWatchStartError: tellError,
  });

  function showWhatToDo() {
    const sectionName = section?.name ?? '';
    if (fence) return showModalAction(ModalTypes.CICO_MAP_MODAL, {targetCoords: fence, sectionName, onClose: goBack});
    return showModalAction(ModalTypes.TEXT_MODAL, {
      title: t('{{sectionName}} has no location yet', {sectionName}),
      subtitle: t('Please ask your manager to set the location of your outlet.'),
      onClose: goBack,
    });
  }

  function hideMap() {
    if (getOpenModal() === ModalTypes.CICO_MAP_MODAL) dispatch(hideModalAction());
  }

  function accept() {
    stop();
    setIsProven(true);
    hideMap();
    dispatch(trackCicoStep(CICO_EVENTS.GEOFENCE_COMPLETED, ids));
    dispatch(handOverProof({GEOFENCED: {clientValidated: true}}));
  }

  function tellError(cause: PositionError) {
    const error = GeoClockError(cause);
    const isDenied = error.className === 'ClockGpsPermissionDeniedError';
    dispatch(trackCicoStep(CICO_EVENTS.GEOFENCE_ERROR, {...permissions, error}));
    notify(error, {errorClass: error.className});
    dispatch(hideModalAction());
    void dispatch(
      showModal(ModalTypes.TEXT_MODAL, {
        title: error.displayTitle,
        subtitle: error.displayMsg,
        ...(isDenied && {buttonText: t('Open Settings')}),
        onClose: isDenied ? openSettings : goBack,
      }),
    );
  }

  const askForPermission = useEffectEvent(() => void requestLocationPermission().catch(notify));
  const isAllowed = isLocationPermissionGranted && (isPreciseLocationEnabled || getPlatform() !== 'ios');
  useEffect(() => {
    if (!isAllowed) askForPermission();
  }, [isAllowed]);

  const watch = () => {
    start();
    dispatch(trackCicoStep(CICO_EVENTS.GEOFENCE_BEGIN, permissions));
  };
  const onMayWatch = useEffectEvent(watch);
  const mayWatch = isFocused && isLocationPermissionGranted && !isProven;
  useEffect(() => {
    if (!mayWatch) return;
    onMayWatch();
    return stop;
  }, [mayWatch, stop]);

  const report = useEffectEvent(() => {
    dispatch(trackCicoStep(CICO_EVENTS.GEOFENCE_LOCATION_REPORT, {...lastPosition.current, ...permissions}));
  });
  useEffect(() => {
    const timer = setInterval(() => report(), REPORT_INTERVAL);
    return () => clearInterval(timer);
  }, []);

  // the phone needs a moment to tell which permissions the app has
  const hasBegun = useDelayState(1000);
  return (
    <FullPageLoader gap={theme.spacing.small}>
      <LoaderTitle>{t('Getting your GPS coordinates,\nplease wait...')}</LoaderTitle>
      <LoaderDescription>
        {t('If this screen persists, please screenshot and report to us via help chat.')}
      </LoaderDescription>
      {hasBegun && !isWatching && !isProven && <RoundedButton autoLength text={t('Get my Location')} onPress={watch} />}
      <ClockSupport
        message={
          'Hi! I have an issue with retrieving my GPS coordinates.\nAction: {{ cicoActionType }}\nTimeclock Method: {{ firstTimeclockMethod }} {{ secondTimeclockMethod }}'
        }
      />
    </FullPageLoader>
  );
};
