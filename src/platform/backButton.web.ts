/*
 * Registers back key listeners with the pretended phone, which calls the newest first.
 */
import {onPhone} from './browserPhone';

export const onBackPress = (listener: () => boolean) => onPhone('back', listener);
