import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useEffect, useRef, useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {RoundedButton} from '@/common/buttons/RoundedButton';
import {useScreenTracking} from '@/common/hooks/focusEvents';
import {useGoBack, useNavigate} from '@/common/hooks/navigation';
import {useOnAppForeground} from '@/common/hooks/useOnAppForeground';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {useWatchPosition} from '@/common/hooks/useWatchPosition';
import {Spinner} from '@/common/placeholders/Spinner';
import {ClockSupport} from '@/common/support/ClockSupport';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {TourZone} from '@/common/tour/TourZone';
import {useAppTour} from '@/common/tour/useAppTour';
import {TrackingEventTypes} from '@/core/analytics';
import {singapore} from '@/core/geo';
import {openSettings} from '@/core/openSettings';
import type {Region} from '@/platform/coordinates';
import {hasPermission} from '@/platform/permissions';
import {getPlatform} from '@/platform/platform';
import type {PositionError} from '@/platform/positionError';
import {PlaceMap} from '@/platform/views/PlaceMap';
import {hideModalAction, showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {showModal} from '@/store/app/showModal';
import type {ClockMetadata} from '@/store/cico/actions';
import {trackCicoStep} from '@/store/cico/cicoTracking';
import {GeoClockError} from '@/store/cico/clockErrors';
import {handOverProof} from '@/store/cico/handOverProof';
import {DailyRoutes} from '@/store/navigation/routes';
import {updateAppTourCurrentStep} from '@/store/onboarding/actions';
import {sltCanStartAppTour} from '@/store/onboarding/selectors';
import {updateChecklist} from '@/store/profile/actions';
import {sltAuthIds} from '@/store/profile/selectors';
import type {Dispatch} from '@/store/storeAccess';
import {CICO_EVENTS} from '@/store/tracking/criticalFlowTrackings';
import {useLockWhileWaiting} from '../../components/useLockWhileWaiting';
import {useSpoofDetectionWithNavigation} from '../components/useSpoofDetectionWithNavigation';

type GeoData = NonNullable<ClockMetadata['GPS']>['geoData'];

/** How much of the streets around the user the map shows, in degrees. */
const STREETS = {latitudeDelta: 0.005, longitudeDelta: 0.005};
const LEADS_TO_SETTINGS = ['ClockGpsPermissionDeniedError', 'ClockSettingsNotSatisfiedError'];

/**
 * Returns whether the phone tells its exact position, which only iOS lets people withhold. It checks again whenever the
 * user comes back to the app, perhaps from the settings.
 */
const useIsPrecise = () => {
  const [isPrecise, setIsPrecise] = useState(true);
  const look = useCallback(() => {
    if (getPlatform() === 'ios') void hasPermission('preciseLocation').then(setIsPrecise);
  }, []);
  useEffect(look, [look]);
  useOnAppForeground(look);
  return isPrecise;
};

/** Records where the employee clocks, once they have confirmed it. Any place will do: managers see it afterwards. */
export const CicoGps = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const navigate = useNavigate();
  const goBack = useGoBack();
  const isOnTour = useTypedSelector(sltCanStartAppTour);
  const ids = useTypedSelector(sltAuthIds);
  const isPrecise = useIsPrecise();
  const isWaiting = useLockWhileWaiting(t('Confirm'));
  const checkAndHandleSpoofing = useSpoofDetectionWithNavigation();
  const [region, setRegion] = useState<Region>(singapore);
  const geoData = useRef<GeoData>(undefined);
  const [isLost, setIsLost] = useState(false);
  useScreenTracking('CICO GPS', TrackingEventTypes.CRITICAL_FLOW_CICO);
  useAppTour(2);

  const [start, stop] = useWatchPosition({
    onWatchStartSuccess: position => {
      if (checkAndHandleSpoofing(position)) return stop();
      const {latitude, longitude, accuracy} = position;
      geoData.current = {latitude, longitude, accuracy: accuracy ?? -1};
      setRegion({latitude, longitude, ...STREETS});
    },
    onWatchStartError: tellError,
  });
  useFocusEffect(
    useCallback(() => {
      start();
      return stop;
    }, [start, stop]),
  );

  function tellError(cause: PositionError) {
    const error = GeoClockError(cause);
    const texts = {title: error.displayTitle, subtitle: error.displayMsg};
    const leave = () => {
      goBack();
      if (isOnTour) dispatch(updateAppTourCurrentStep(1));
    };
    dispatch(trackCicoStep(CICO_EVENTS.GPS_ERROR, {...ids, error}));
    if (LEADS_TO_SETTINGS.includes(error.className)) {
      const onClose = () => {
        dispatch(hideModalAction());
        leave();
      };
      dispatch(showModalAction(ModalTypes.LOCATION_SETTING_MODAL, {...texts, onClose}));
    } else {
      dispatch(showModalAction(ModalTypes.TEXT_MODAL, {...texts, onClose: leave}));
    }
  }

  const confirm = () => {
    if (!geoData.current) {
      setIsLost(true);
      void dispatch(
        showModal(ModalTypes.TEXT_MODAL, {
          title: t("We can't access your current location!"),
          subtitle: t(
            'Rostiva needs access to your location to help you clock in.\n\nOpen Settings > Location > Network Location Services, and make sure the switch are on.\n\nIf you keep seeing this message, please reach out to our support',
          ),
          onClose: () => navigate(DailyRoutes.MAIN),
        }),
      );
      return;
    }
    if (isOnTour) {
      dispatch(updateAppTourCurrentStep(3));
      dispatch(updateChecklist.request({appTourCurrentStep: 4}));
    }
    dispatch(handOverProof({GPS: {geoData: geoData.current}}));
  };

  return (
    <View style={styles.screen}>
      <View style={styles.map}>
        <PlaceMap label={t('Map')} region={region} />
      </View>
      <View style={styles.below}>
        <Text style={styles.text}>{t('Try moving around if this is not where you are right now.')}</Text>
        <TourZone
          zone={2}
          isTourGuide={isOnTour}
          text={
            'For this tutorial, we are using our GPS method for businesses with varying work sites (e.g. sales)\n\nWork in a fixed location? Don’t worry, you can choose other secure methods like Geofence and Wi-Fi later.\n\nFor now, tap the button to record your clock-in location!'
          }
          style={styles.zone}
        >
          {isLost || isWaiting ? (
            <Spinner height={44} />
          ) : (
            <RoundedButton text={t('Confirm my location')} onPress={confirm} style={styles.button} />
          )}
          {!isPrecise && (
            <Touchable accessibilityRole="link" onPress={openSettings} style={styles.settings}>
              <Text style={styles.text}>
                {t('To get more accurate location')} <Text style={styles.link}>{t('enable your high accuracy')}</Text>
                {t(' here')}
              </Text>
            </Touchable>
          )}
        </TourZone>
        <ClockSupport
          message={
            'Hi! I have trouble confirming my location.\nAction: {{ cicoActionType }}\nTimeclock Method: {{ firstTimeclockMethod }} {{ secondTimeclockMethod }}'
          }
        />
      </View>
    </View>
  );
};

const {color, fontFamily, spacing} = theme;
const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: color.white},
  map: {flex: 1, backgroundColor: color.gray5},
  below: {gap: spacing.tiny, padding: spacing.small},
  text: {textAlign: 'center', color: color.gray1},
  zone: {alignSelf: 'stretch'},
  button: {width: '100%'},
  settings: {minHeight: 44, justifyContent: 'center'},
  link: {fontFamily: fontFamily.semiBold, color: color.turquoise},
});
