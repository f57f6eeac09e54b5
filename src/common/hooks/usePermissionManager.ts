import {useCallback, useEffect, useState} from 'react';
import {useDispatch} from 'react-redux';
import {TrackingEventTypes} from '@/core/analytics';
import i18n from '@/core/i18n';
import {openSettings} from '@/core/openSettings';
import {hasPermission, requestPermission} from '@/platform/permissions';
import {getPlatform} from '@/platform/platform';
import {updatePermissionsSetting} from '@/store/app/device';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {sltCriticalFlowCICOTracking} from '@/store/cico/cicoTracking';
import {permissionError, type PermissionKind} from '@/store/cico/clockErrors';
import type {Dispatch, GetState} from '@/store/storeAccess';
import {criticalStep} from '@/store/tracking/tracker';
import {useOnAppForeground} from './useOnAppForeground';

/** Tells the user which permission is missing, with a button that opens the phone's settings. */
const tellRefusal = (kind: PermissionKind) => (dispatch: Dispatch, getState: GetState) => {
  const error = permissionError(kind);
  const data = {...sltCriticalFlowCICOTracking(getState()), error};
  dispatch(
    criticalStep(getState(), TrackingEventTypes.CRITICAL_FLOW_CICO, 'usePermissionManager', 'Clock Error', data),
  );
  dispatch(
    showModalAction(ModalTypes.TEXT_MODAL, {
      title: error.displayTitle,
      subtitle: error.displayMsg,
      buttonText: i18n.t('Open Settings'),
      onClose: openSettings,
    }),
  );
};

const kinds = ['location', 'camera', 'preciseLocation'] as const;
const noneGranted: Readonly<Record<PermissionKind, boolean>> = {location: false, camera: false, preciseLocation: false};

/**
 * Returns the permissions that the user has granted, and functions that ask for them. It checks again whenever the app
 * returns to the foreground, since the user may have been in the phone's settings.
 */
export const usePermissionManager = () => {
  const dispatch = useDispatch<Dispatch>();
  const [granted, setGranted] = useState(noneGranted);
  const isIos = getPlatform() === 'ios';

  const check = useCallback(async () => {
    const answers = await Promise.all(kinds.map(hasPermission));
    const [location = false, camera = false, preciseLocation = false] = answers;
    setGranted({location, camera, preciseLocation: isIos && preciseLocation});
  }, [isIos]);
  useEffect(() => void check(), [check]);
  useOnAppForeground(() => void check());

  useEffect(() => {
    dispatch(
      updatePermissionsSetting({
        isLocationPermissionGranted: granted.location,
        isCameraPermissionGranted: granted.camera,
        isPreciseLocationEnabled: granted.preciseLocation,
      }),
    );
  }, [dispatch, granted]);

  const request = async (kind: 'location' | 'camera') => {
    try {
      if (!(await requestPermission(kind))) dispatch(tellRefusal(kind));
      else if (kind === 'location' && isIos && !(await hasPermission('preciseLocation')))
        dispatch(tellRefusal('preciseLocation'));
    } catch (error) {
      openSettings();
      throw error;
    }
    await check();
  };

  return {
    isLocationPermissionGranted: granted.location,
    isCameraPermissionGranted: granted.camera,
    isPreciseLocationEnabled: granted.preciseLocation,
    requestLocationPermission: () => request('location'),
    requestCameraPermission: () => request('camera'),
  };
};
