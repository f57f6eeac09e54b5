import {useMemo} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {theme} from '@/common/theme';
import type {Coordinates, Region} from '@/platform/coordinates';
import {PlaceMap} from '@/platform/views/PlaceMap';
import type {Pin} from '@/platform/views/placeMapProps';
import {clockEvents, type ClockEvent, type Proofs} from './clockEvents';

const A_FEW_STREETS = 0.004;

/** Returns the middle of some values, and a span that is a little wider than theirs. */
const span = (values: readonly number[]) => {
  const [low, high] = [Math.min(...values), Math.max(...values)];
  return {middle: (low + high) / 2, delta: Math.max((high - low) * 1.5, A_FEW_STREETS)};
};

const regionAround = (places: readonly Coordinates[]): Region => {
  const latitude = span(places.map(place => place.latitude));
  const longitude = span(places.map(place => place.longitude));
  return {
    latitude: latitude.middle,
    longitude: longitude.middle,
    latitudeDelta: latitude.delta,
    longitudeDelta: longitude.delta,
  };
};

/** A map with the places at which an employee clocked. */
export const ClockRecordMap = ({proofs}: {proofs: Proofs}) => {
  const {t} = useTranslation();
  // memoised, since the map moves and draws its marks anew whenever it gets other records
  const shown = useMemo(() => {
    const pins = (Object.keys(clockEvents) as ClockEvent[]).flatMap((event): readonly Pin[] => {
      const place = proofs[event]?.CicoGeoData;
      const {color, title} = clockEvents[event];
      return place ? [{latitude: place.latitude, longitude: place.longitude, color, title: t(title)}] : [];
    });
    return pins.length ? {pins, region: regionAround(pins)} : undefined;
  }, [proofs, t]);
  return shown ? (
    <View style={styles.map}>
      <PlaceMap label={t('Map')} {...shown} />
    </View>
  ) : null;
};

const styles = StyleSheet.create({
  map: {height: 200, overflow: 'hidden', backgroundColor: theme.color.gray5},
});
