import {useEffect, useRef} from 'react';
import {Platform, StyleSheet} from 'react-native';
import MapView, {Circle, Marker} from 'react-native-maps';
import {buildConfig} from '../buildConfig';
import type {Coordinates, Region} from '../coordinates';

/** A marked place. */
export interface Pin extends Coordinates {
  title: string;
  color: string;
}

export interface PlaceMapProps {
  /** The part of the earth that the map shows. It moves there whenever it gets a new object. */
  region: Region;
  /** A place with a circle around it; the radius is in metres. */
  fence?: Coordinates & {radius: number};
  fenceTitle?: string;
  fenceDescription?: string;
  /** Where they overlap, later ones lie above. With pins the map doesn't show the user's own position. */
  pins?: readonly Pin[];
}

/** On Android the app would crash on a map without Google's key. iOS has its own maps. */
const hasMap = Platform.OS === 'ios' || buildConfig.GOOGLE_MAPS_KEY !== '';

/** A map of the streets around a place, over the whole of its parent. */
export const PlaceMap = ({region, fence, fenceTitle, fenceDescription, pins}: PlaceMapProps) => {
  const map = useRef<MapView>(null);
  useEffect(() => map.current?.animateToRegion(region, 500), [region]);
  if (!hasMap) return null;
  const centre = fence && {latitude: fence.latitude, longitude: fence.longitude};
  return (
    <MapView
      ref={map}
      initialRegion={region}
      showsUserLocation={!pins}
      showsMyLocationButton={!pins}
      style={StyleSheet.absoluteFill}
    >
      {pins?.map(({title, color, latitude, longitude}, index) => (
        <Marker key={title} coordinate={{latitude, longitude}} title={title} pinColor={color} zIndex={index} />
      ))}
      {centre && (
        <>
          <Marker coordinate={centre} title={fenceTitle} description={fenceDescription} />
          <Circle
            center={centre}
            radius={fence.radius}
            strokeWidth={1}
            strokeColor="rgba(251,24,24,1)"
            fillColor="rgba(240,119,120,0.2)"
          />
        </>
      )}
    </MapView>
  );
};
