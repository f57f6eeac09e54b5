import type {Coordinates, Region} from '@/platform/coordinates';

// Distances, and the parts of the earth that maps show.

/** The region that a map shows while no position is known. */
export const singapore = {latitude: 1.358918, longitude: 103.813286, latitudeDelta: 0.4, longitudeDelta: 0.4};
/** @public How near a map begins. */
export const MAP_DEFAULT_ZOOM = 12;
/** @public Between the edges of a map and what it has to show. */
export const MAP_PADDING = {top: 50, right: 50, bottom: 50, left: 50};

/** In metres. */
const EARTH_RADIUS = 6_371_000;
const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

/** The distance along the surface of the earth, by the haversine formula. */
export const getDistanceFromLatLonInMetres = (
  latitude1: number,
  longitude1: number,
  latitude2: number,
  longitude2: number,
) => {
  const alongMeridian = Math.sin(toRadians(latitude2 - latitude1) / 2) ** 2;
  const alongParallel = Math.sin(toRadians(longitude2 - longitude1) / 2) ** 2;
  const haversine = alongMeridian + Math.cos(toRadians(latitude1)) * Math.cos(toRadians(latitude2)) * alongParallel;
  return EARTH_RADIUS * 2 * Math.atan2(Math.sqrt(haversine), Math.sqrt(1 - haversine));
};

/** The map region that shows both points, with some room around them. */
export const calculateDeltaCoordinate = (a: Coordinates, b: Coordinates): Region => ({
  latitude: (a.latitude + b.latitude) / 2,
  longitude: (a.longitude + b.longitude) / 2,
  latitudeDelta: 1.2 * Math.abs(a.latitude - b.latitude),
  longitudeDelta: 1.2 * Math.abs(a.longitude - b.longitude),
});
