import {phone} from './browserPhone';

export const hasGoogleServices = async () => phone.platform === 'android';
export const hasHuaweiServices = async () => false;

export const getDeviceInformation = () => ({system: phone.platform, brand: '', model: 'Browser'});
