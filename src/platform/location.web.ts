import {onPhone, phone} from './browserPhone';
import type {Position} from './location';
import {requestPermission} from './permissions';
import {PositionError, PositionErrorCode} from './positionError';

const {PERMISSION_DENIED, SETTINGS_NOT_SATISFIED} = PositionErrorCode;

export const isLocationOn = async () => phone.isLocationOn;

export const watchPosition = (listener: (position: Position) => void, onError: (error: PositionError) => void) => {
  let stopped = false;
  const fail = (...reason: ConstructorParameters<typeof PositionError>) => onError(new PositionError(...reason));
  const look = () => {
    if (stopped) return;
    if (phone.permissions.location !== 'granted') fail(PERMISSION_DENIED, 'Location permission denied');
    else if (!phone.isLocationOn) fail(SETTINGS_NOT_SATISFIED, 'Location is switched off');
    else if (phone.position) listener(phone.position);
  };
  void requestPermission('location').then(look);
  const end = onPhone('change', look);
  return () => {
    stopped = true;
    end();
  };
};
