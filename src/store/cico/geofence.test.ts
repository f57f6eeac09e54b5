import {calculateDeltaCoordinate, getDistanceFromLatLonInMetres} from '@/core/geo';
import {isLocationCorrect} from './geofence';

const orchard = {latitude: 1.3048, longitude: 103.8318, radius: 100};
/** One degree along a meridian. */
const DEGREE = 111_194.93;

test('distances are measured along the surface of the earth', () => {
  expect(getDistanceFromLatLonInMetres(0, 10, 1, 10)).toBeCloseTo(DEGREE, 1);
  expect(getDistanceFromLatLonInMetres(60, 10, 60, 11)).toBeCloseTo(DEGREE / 2, -1);
  expect(getDistanceFromLatLonInMetres(0, 179.5, 0, -179.5)).toBeCloseTo(DEGREE, 1);
});

test.each([
  [99, null, true],
  [101, null, false],
  [149, 50, true],
  [151, 50, false],
  [599, 500, true],
  [0, 501, false],
])('%s m from the middle of a circle of 100 m, known to %s m: %s', (metres, accuracy, isInside) => {
  const position = {...orchard, latitude: orchard.latitude - metres / DEGREE, accuracy};
  expect(isLocationCorrect(orchard, position)).toBe(isInside);
});

test('a map of two points shows both', () => {
  expect(calculateDeltaCoordinate({latitude: 1, longitude: 104}, {latitude: 2, longitude: 102})).toEqual({
    latitude: 1.5,
    longitude: 103,
    latitudeDelta: 1.2,
    longitudeDelta: 2.4,
  });
});
