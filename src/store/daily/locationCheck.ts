import {TrackingEventTypes} from '@/core/analytics';
import i18n from '@/core/i18n';
import {openSettings} from '@/core/openSettings';
import {requestPermission} from '@/platform/permissions';
import {getPlatform} from '@/platform/platform';
import {ModalTypes} from '@/store/app/modalTypes';
import {showModal} from '@/store/app/showModal';
import {sltCriticalFlowCICOTracking} from '@/store/cico/cicoTracking';
import {sltAuthIds} from '@/store/profile/selectors';
import type {Dispatch, GetState} from '@/store/storeAccess';
import {criticalStep} from '@/store/tracking/tracker';

const showNeedPermissionModal = (subtitle: string) =>
  showModal(ModalTypes.TEXT_MODAL, {
    title: i18n.t('We need your permission'),
    subtitle,
    buttonText: i18n.t('Open Settings'),
    onClose: openSettings,
  });

const explanation = () =>
  getPlatform() === 'android'
    ? i18n.t(
        'Rostiva needs access to your location to help you clock in.\n\nOpen Settings to give permission for us to access your location.\n\nAlso remember to turn on your location and change it to High Accuracy mode!',
      )
    : i18n.t(
        'Rostiva needs access to your location to help you clock in.\n\n1. Select Location\n2. Tap Always or While Using the App',
      );

/**
 * Asks for access to the location before a clock action. Resolves to true when the user has refused it, and shows them
 * how to allow it after all.
 */
export const checkGeoLocatorPermissionAndShowErrorIfNoPermission =
  () => async (dispatch: Dispatch, getState: GetState) => {
    // if the phone fails to ask, people can still clock in
    const reason = {
      title: i18n.t('We need your permission'),
      message: i18n.t('Rostiva needs access to your location to help you clock in'),
    };
    if (await requestPermission('location', reason).catch(() => true)) return false;
    const state = getState();
    const name = 'ClockGpsPermissionDeniedError';
    dispatch(
      criticalStep(state, TrackingEventTypes.CRITICAL_FLOW_CICO, 'useCheckLocationPermission', 'Clock Error', {
        ...sltAuthIds(state),
        ...sltCriticalFlowCICOTracking(state),
        error: {name, message: `${name}: Location Permissions denied`},
      }),
    );
    void dispatch(showNeedPermissionModal(explanation()));
    return true;
  };
