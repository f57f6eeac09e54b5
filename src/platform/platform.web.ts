import {phone} from './browserPhone';

export const getPlatform = () => phone.platform;
