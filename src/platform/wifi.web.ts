import {phone} from './browserPhone';

export const getWifi = async () => (phone.permissions.location === 'granted' ? phone.wifi : null);

export const scanWifi = async () => {
  if (phone.platform === 'ios') throw new Error('This phone does not scan for Wi-Fi networks');
  return phone.nearbyWifi;
};
