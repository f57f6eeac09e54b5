import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useEffect, useState} from 'react';
import {useOnAppForeground} from '@/common/hooks/useOnAppForeground';
import {useWatchPosition} from '@/common/hooks/useWatchPosition';
import {notify} from '@/core/notify';
import {padZeroesMacAddress} from '@/core/texts';
import type {Position} from '@/platform/location';
import {onNetworkChange, type Connection} from '@/platform/network';
import {getWifi, type WifiNetwork} from '@/platform/wifi';

/** Follows how the phone is connected. Only apps that may know the location are told the name of its Wi-Fi network. */
const useConnection = (mayKnowLocation: boolean) => {
  const [connection, setConnection] = useState<Connection>();
  useEffect(() => onNetworkChange(setConnection), []);
  /** Empty until the phone has reported its connection. */
  const connectionType = connection?.type ?? '';

  const [wifi, setWifi] = useState<WifiNetwork | null>(null);
  const readWifi = useCallback(async () => {
    try {
      setWifi(await getWifi());
    } catch (error) {
      notify(new Error('Reading the network state failed in useAsyncDiagnosticData'), {error});
    }
  }, []);
  useEffect(() => {
    if (connectionType === 'wifi') void readWifi();
  }, [connectionType, mayKnowLocation, readWifi]);
  useOnAppForeground(() => void readWifi());

  return {
    connectionType,
    cellularCarrier: connection?.carrier,
    wifiName: wifi?.ssid,
    wifiAddress: wifi?.bssid && padZeroesMacAddress(wifi.bssid),
  };
};

/** Returns the facts that the phone reports with a delay: its connection and, after `watchLocation`, its position. */
export const useAsyncDiagnosticData = (mayKnowLocation: boolean) => {
  const connection = useConnection(mayKnowLocation);
  const [position, setPosition] = useState<Position>();
  const [positionError, setPositionError] = useState<string>();
  const [start, stop, isWatchingPosition] = useWatchPosition({
    onWatchStartSuccess: setPosition,
    onWatchStartError: ({message}) => setPositionError(message),
    onWatchStopSuccess: () => setPosition(undefined),
  });
  useFocusEffect(useCallback(() => stop, [stop]));
  const watchLocation = () => {
    setPositionError(undefined);
    start();
  };
  return {...connection, position, positionError, isWatchingPosition, watchLocation};
};
