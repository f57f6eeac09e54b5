import type {ReactNode} from 'react';
import {notify} from './notify';
import {noop} from './values';

export interface Toast {
  text: ReactNode;
  buttonText: string;
  onClose: () => void;
}
/** A place on the screen where a toast can stand; draws nothing when it is given null. */
type ToastHost = (toast: Toast | null) => void;

const hosts: ToastHost[] = [];
let current: Toast | null = null;
let timer: ReturnType<typeof setTimeout>;

/** Only the newest host shows the toast: an open modal covers the others. */
const draw = () => hosts.forEach((host, index) => host(index === hosts.length - 1 ? current : null));

/** Gives back what takes the host away. */
export const addToastHost = (host: ToastHost) => {
  hosts.push(host);
  draw();
  return () => {
    hosts.splice(hosts.indexOf(host), 1);
    draw();
  };
};

export const hideToast = () => {
  clearTimeout(timer);
  const closed = current;
  current = null;
  draw();
  closed?.onClose();
};

/** A short message at the bottom of the screen. It takes the place of the one before. */
export const showToast = (text: ReactNode, duration = 2000, onClose: () => void = noop, buttonText = 'OK') => {
  try {
    if (!hosts.length) throw new Error('No toast host is mounted');
    hideToast();
    current = {text, buttonText, onClose};
    timer = setTimeout(hideToast, duration);
    draw();
  } catch (error) {
    notify(`Tried to show Toast for: ${String(text)} but got: ${String(error)}`);
  }
};
