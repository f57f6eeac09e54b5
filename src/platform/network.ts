import NetInfo from '@react-native-community/netinfo';

// Without this the library doesn't tell the name of the Wi-Fi network. Set later, it would end every subscription.
NetInfo.configure({shouldFetchWiFiSSID: true});

/** How the phone is connected. On a mobile network `carrier` is the operator's name. */
export interface Connection {
  type: string;
  carrier?: string | null;
}

/** Whether the phone has a connection; null while it does not know. Reports at once and at each change. */
export const onConnectionChange = (listener: (connected: boolean | null) => void) =>
  NetInfo.addEventListener(({isConnected}) => listener(isConnected));
/** Reports at once and at each change. */
export const onNetworkChange = (listener: (connection: Connection) => void) =>
  NetInfo.addEventListener(({type, details}) =>
    listener({type, carrier: type === 'cellular' ? details.carrier : null}),
  );
