import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent, useRef} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {CameraNeeded} from '@/common/camera/CameraNeeded';
import {useScreenParams} from '@/common/hooks/navigation';
import {usePermissionManager} from '@/common/hooks/usePermissionManager';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {LoadingIndicator} from '@/common/placeholders/LoadingIndicator';
import {ClockSupport} from '@/common/support/ClockSupport';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import {screen, TrackingEventTypes} from '@/core/analytics';
import {notify} from '@/core/notify';
import {trackCicoStep} from '@/store/cico/cicoTracking';
import {checkQrCode, reportableCode} from '@/store/cico/qrCode';
import {DailyRoutes} from '@/store/navigation/routes';
import {sltAuthIds} from '@/store/profile/selectors';
import {sltSectionById} from '@/store/sections/sectionSelectors';
import type {Dispatch} from '@/store/storeAccess';
import {CICO_EVENTS} from '@/store/tracking/criticalFlowTrackings';
import {useLockWhileWaiting} from '../../components/useLockWhileWaiting';
import {QrCodeScanner} from '../components/QrCodeScanner';

/** When the camera has not seen a code for so many milliseconds, the user is holding it up anew. */
const OUT_OF_SIGHT = 1500;

/** Proves by the QR code on the wall of the outlet that the employee is there. */
export const CicoQR = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const {sectionId} = useScreenParams(DailyRoutes.QR_CICO);
  const section = useTypedCachedSelector(sltSectionById, {sectionId});
  const ids = useTypedSelector(sltAuthIds);
  const isFocused = useIsFocused();
  const isWaiting = useLockWhileWaiting();
  const {isCameraPermissionGranted, requestCameraPermission} = usePermissionManager();

  const tellAnalytics = useEffectEvent(() => {
    screen('CICO QR', {trackingEventType: TrackingEventTypes.CRITICAL_FLOW_CICO, ...ids});
    dispatch(trackCicoStep(CICO_EVENTS.QR_SCAN_BEGIN));
  });
  useEffect(() => tellAnalytics(), []);

  const askForCamera = useEffectEvent(() => void requestCameraPermission().catch(notify));
  useEffect(() => {
    if (!isCameraPermissionGranted) askForCamera();
  }, [isCameraPermissionGranted]);

  const hasScanned = useRef(false);
  /** The wrong code that the user was told about last. They are told again only when they hold it up anew. */
  const wrong = useRef({text: '', seenAt: -Infinity});
  const scan = (text: string) => {
    if (!hasScanned.current) {
      hasScanned.current = true;
      dispatch(trackCicoStep(CICO_EVENTS.QR_SCAN_CHECKING, {scanData: reportableCode(text)}));
    }
    const seenAt = Date.now();
    const isKnown = text === wrong.current.text && seenAt - wrong.current.seenAt < OUT_OF_SIGHT;
    if (isKnown || !dispatch(checkQrCode(text, sectionId))) wrong.current = {text, seenAt};
  };

  const support = (
    <View style={styles.support}>
      <ClockSupport
        message={
          'Hi! I have trouble scanning my QR code.\nAction: {{ cicoActionType }}\nTimeclock Method: {{ firstTimeclockMethod }} {{ secondTimeclockMethod }}'
        }
      />
    </View>
  );
  return (
    <View style={styles.screen}>
      {isWaiting ? (
        <LoadingIndicator loadingText={'Checking QR Code. \nPlease wait a moment.'}>{support}</LoadingIndicator>
      ) : (
        <>
          {isCameraPermissionGranted ? isFocused && <QrCodeScanner onScanned={scan} /> : <CameraNeeded />}
          <View style={styles.texts}>
            <Typography.BodyL role="heading" style={styles.title}>
              {t('Scan QR Code')}
            </Typography.BodyL>
            <Text style={styles.text}>
              {t('Hold your camera to scan the Rostiva QR code at ')}
              <Text style={styles.section}>{section?.name}</Text>
            </Text>
            {support}
          </View>
        </>
      )}
    </View>
  );
};

const {color, fontFamily, spacing} = theme;
const styles = StyleSheet.create({
  // never higher than the screen, so that the camera shrinks on a short one
  screen: {position: 'absolute', inset: 0, backgroundColor: color.white},
  texts: {flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.micro, padding: spacing.small},
  support: {marginTop: spacing.mini},
  title: {fontFamily: fontFamily.bold, color: color.navy},
  text: {textAlign: 'center', color: color.gray1},
  section: {fontFamily: fontFamily.semiBold, color: color.turquoise},
});
