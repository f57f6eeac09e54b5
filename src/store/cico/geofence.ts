import {getDistanceFromLatLonInMetres} from '@/core/geo';
import type {Location} from '@/model/location';
import type {Position} from '@/platform/location';

type Fence = Pick<Location, 'latitude' | 'longitude' | 'radius'>;

/** Whether somebody may be inside: the phone can be wrong by as much as it says. */
export const isLocationCorrect = (
  {latitude, longitude, radius}: Fence,
  position: Pick<Position, 'latitude' | 'longitude' | 'accuracy'>,
) =>
  getDistanceFromLatLonInMetres(latitude, longitude, position.latitude, position.longitude) <=
  radius + (position.accuracy || 0);
