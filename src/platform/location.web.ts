import {onPhone, phone} from './browserPhone';
import type {Position} from './location';
import {requestPermission} from './permissions';
import {PositionError, PositionErrorCode} from './positionError';

const denied = () => new PositionError(PositionErrorCode.PERMISSION_DENIED, 'Location permission denied');

export const getPosition = async () => {
  if (await requestPermission('location')) return phone.position;
  throw denied();
};

export const watchPosition = (listener: (position: Position) => void, onError: (error: PositionError) => void) => {
  void getPosition().then(listener, onError);
  return onPhone('change', () => {
    if (phone.permissions.location === 'granted') listener(phone.position);
    else onError(denied());
  });
};
