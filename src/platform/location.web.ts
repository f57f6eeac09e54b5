import {onPhone, phone} from './browserPhone';
import type {Position} from './location';
import {requestPermission} from './permissions';
import {PositionError, PositionErrorCode} from './positionError';

export const getPosition = async () => {
  if (await requestPermission('location')) return phone.position;
  throw new PositionError(PositionErrorCode.PERMISSION_DENIED, 'Location permission denied');
};

export const watchPosition = (listener: (position: Position) => void, onError: (error: PositionError) => void) => {
  const report = () => void getPosition().then(listener, onError);
  report();
  return onPhone('change', report);
};
