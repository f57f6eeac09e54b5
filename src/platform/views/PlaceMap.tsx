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
  /** What the map shows. It moves there whenever this is another record. */
  region: Region;
  /** A place with a circle around it; the radius is in metres. */
  fence?: Coordinates & {radius: number};
  fenceTitle?: string;
  fenceDescription?: string;
  /** The later ones lie above. Where others are marked, the user is not. */
  pins?: readonly Pin[];
}

/** Without a key Google's map ends the app. iOS has a map of its own. */
const hasMap = Platform.OS === 'ios' || buildConfig.GOOGLE_MAPS_KEY !== '';

/** The streets around a place and the user's own position, over the whole of its parent. */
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
