import {useCallback, useEffect, useState} from 'react';
import {useDispatch} from 'react-redux';
import i18n from '@/core/i18n';
import {notify} from '@/core/notify';
import {padZeroesMacAddress} from '@/core/texts';
import {getWifi} from '@/platform/wifi';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {requestLocationPermissions} from './permissions';

interface Wifi {
  isUpdatingWifi: boolean;
  /** Absent while the phone is on no network, or names none. */
  wifiName?: string;
  /** The router's. */
  wifiAddress?: string;
  /** The user has just been told that the phone names no network while it may not be located. */
  isExplained?: boolean;
}

/** The Wi-Fi network that the phone is on when the screen opens, and whenever `updateWifi` asks again. */
export const useWifi = () => {
  const dispatch = useDispatch();
  const [wifi, setWifi] = useState<Wifi>({isUpdatingWifi: true});

  const updateWifi = useCallback(async (isExplained = false) => {
    setWifi({isUpdatingWifi: true});
    const network = await getWifi().catch((error: unknown) => {
      notify(new Error('Reading the network state failed in useWifi'), {error});
      return null;
    });
    const {ssid, bssid} = network ?? {};
    setWifi({
      isUpdatingWifi: false,
      wifiName: ssid || undefined,
      wifiAddress: bssid ? padZeroesMacAddress(bssid) : undefined,
      isExplained,
    });
  }, []);

  useEffect(() => {
    const explain = (title: string, subtitle: string) =>
      dispatch(showModalAction(ModalTypes.TEXT_MODAL, {title, subtitle, onClose: () => void updateWifi(true)}));
    const start = async () => {
      const title = i18n.t('Allow Rostiva access to your location to use WiFi clock in!');
      if (await requestLocationPermissions(title, explain)) await updateWifi();
    };
    void start();
  }, [dispatch, updateWifi]);

  return {...wifi, updateWifi};
};
