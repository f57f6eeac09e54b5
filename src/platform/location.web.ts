import {onPhone, phone} from './browserPhone';
import type {Position} from './location';
import {requestPermission} from './permissions';
import {PositionError, PositionErrorCode} from './positionError';

const denied = () => new PositionError(PositionErrorCode.PERMISSION_DENIED, 'Location permission denied');

export const isLocationOn = async () => true;

export const watchPosition = (listener: (position: Position) => void, onError: (error: PositionError) => void) => {
  let stopped = false;
  const look = () => {
    if (stopped) return;
    if (phone.permissions.location !== 'granted') onError(denied());
    else if (phone.position) listener(phone.position);
  };
  void requestPermission('location').then(look);
  const end = onPhone('change', look);
  return () => {
    stopped = true;
    end();
  };
};
