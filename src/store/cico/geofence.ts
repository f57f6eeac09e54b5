import {getDistanceFromLatLonInMetres} from '@/core/geo';
import type {Location} from '@/model/location';
import type {Position} from '@/platform/location';

type Fence = Pick<Location, 'latitude' | 'longitude' | 'radius'>;

/** In metres. An iPhone that withholds its exact position reports errors of several kilometres. */
const LARGEST_ERROR = 500;

/**
 * Whether the phone may be inside the fence. Its real place can be `accuracy` metres away from the measured one. A
 * position that is rougher than the largest error proves nothing.
 */
export const isLocationCorrect = (
  {latitude, longitude, radius}: Fence,
  position: Pick<Position, 'latitude' | 'longitude' | 'accuracy'>,
) => {
  const error = position.accuracy ?? 0;
  const distance = getDistanceFromLatLonInMetres(latitude, longitude, position.latitude, position.longitude);
  return error <= LARGEST_ERROR && distance <= radius + error;
};
