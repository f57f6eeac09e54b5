import * as Device from 'expo-device';

/** Phones with Google's services say so under one of these names. */
const GOOGLE_FEATURES = ['GMS_EXPERIENCE', 'GOOGLE_EXPERIENCE', 'GOOGLE_BUILD'];

export const hasGoogleServices = async () => {
  const found = GOOGLE_FEATURES.map(name => Device.hasPlatformFeatureAsync(`com.google.android.feature.${name}`));
  return (await Promise.all(found)).includes(true);
};
export const hasHuaweiServices = async () => /huawei/i.test(Device.manufacturer ?? '');

export const getDeviceInformation = () => ({
  system: [Device.osName, Device.osVersion].filter(Boolean).join(' '),
  brand: Device.brand ?? '',
  model: Device.modelName ?? '',
});
