import NetInfo from '@react-native-community/netinfo';

// The name of the Wi-Fi network is told on demand only. To change that later would end every subscription.
NetInfo.configure({shouldFetchWiFiSSID: true});

/** Whether the phone has a connection; null while it does not know. Reports at once and at each change. */
export const onConnectionChange = (listener: (connected: boolean | null) => void) =>
  NetInfo.addEventListener(({isConnected}) => listener(isConnected));
