import {onPhone} from './browserPhone';

export const onShake = (listener: () => void) => onPhone('shake', listener);
