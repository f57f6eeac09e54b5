import {getDistanceFromLatLonInMetres} from '@/core/geo';
import type {Location} from '@/model/location';
import type {Position} from '@/platform/location';

type Fence = Pick<Location, 'latitude' | 'longitude' | 'radius'>;

/** Whether the phone may be inside the fence. Its real place can be `accuracy` metres away from the measured one. */
export const isLocationCorrect = (
  {latitude, longitude, radius}: Fence,
  position: Pick<Position, 'latitude' | 'longitude' | 'accuracy'>,
) =>
  getDistanceFromLatLonInMetres(latitude, longitude, position.latitude, position.longitude) <=
  radius + (position.accuracy || 0);
