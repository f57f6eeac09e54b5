import {Platform} from 'react-native';

export type PlatformName = 'android' | 'ios';

export const getPlatform = () => Platform.OS as PlatformName;
