import {onPhone, phone} from './browserPhone';
import type {Connection} from './network';

export const onConnectionChange = (listener: (connected: boolean | null) => void) => {
  const report = () => listener(navigator.onLine);
  globalThis.addEventListener('online', report);
  globalThis.addEventListener('offline', report);
  report();
  return () => {
    globalThis.removeEventListener('online', report);
    globalThis.removeEventListener('offline', report);
  };
};

/** Without Wi-Fi this phone has a mobile network, as long as the browser is online. */
export const onNetworkChange = (listener: (connection: Connection) => void) => {
  const report = () => listener({type: !navigator.onLine ? 'none' : phone.wifi ? 'wifi' : 'cellular'});
  const ends = [onConnectionChange(report), onPhone('change', report)];
  return () => ends.forEach(end => end());
};
