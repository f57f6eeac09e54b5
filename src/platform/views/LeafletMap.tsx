import {circle, circleMarker, map, tileLayer, type Layer, type Map} from 'leaflet';
import 'leaflet/dist/leaflet.css';
import {useEffect, useRef, useState} from 'react';
import {buildConfig} from '../buildConfig';
import {watchPosition} from '../location';
import type {PlaceMapProps} from './PlaceMap';

const pin = {radius: 8, weight: 2, color: 'white', fillOpacity: 1};

/** The map in the browser. Like the phones', it shows a place, or the user's own position. */
const LeafletMap = ({region, fence, fenceTitle = '', pins}: PlaceMapProps) => {
  const element = useRef<HTMLDivElement>(null);
  const [view, setView] = useState<Map>();

  useEffect(() => {
    if (!element.current) return;
    const created = map(element.current, {attributionControl: false, zoomControl: false});
    if (buildConfig.MAP_TILES_URL) tileLayer(buildConfig.MAP_TILES_URL).addTo(created);
    setView(created);
    return () => void created.remove();
  }, []);

  useEffect(() => {
    const {latitude, longitude, latitudeDelta, longitudeDelta} = region;
    const corner = (side: 1 | -1): [number, number] => [
      latitude + (side * latitudeDelta) / 2,
      longitude + (side * longitudeDelta) / 2,
    ];
    view?.fitBounds([corner(-1), corner(1)], {animate: false});
  }, [view, region]);

  useEffect(() => {
    if (!view || !fence) return;
    const centre: [number, number] = [fence.latitude, fence.longitude];
    const drawn: Layer[] = [
      circle(centre, {radius: fence.radius, weight: 1, color: 'rgb(251,24,24)', fillColor: 'rgb(240,119,120)'}),
      circleMarker(centre, {...pin, fillColor: 'rgb(251,24,24)'}).bindTooltip(fenceTitle),
    ];
    drawn.forEach(layer => layer.addTo(view));
    return () => drawn.forEach(layer => layer.remove());
  }, [view, fence, fenceTitle]);

  useEffect(() => {
    if (!view || !pins) return;
    const drawn = pins.map(({latitude, longitude, color, title}) =>
      circleMarker([latitude, longitude], {...pin, fillColor: color})
        .bindTooltip(title)
        .addTo(view),
    );
    return () => drawn.forEach(layer => layer.remove());
  }, [view, pins]);

  const showsUser = !pins;
  useEffect(() => {
    if (!view || !showsUser) return;
    const own = circleMarker([0, 0], {...pin, fillColor: 'rgb(4,122,255)'});
    const stop = watchPosition(
      ({latitude, longitude}) => own.setLatLng([latitude, longitude]).addTo(view),
      () => own.remove(),
    );
    return () => {
      stop();
      own.remove();
    };
  }, [view, showsUser]);

  // `isolation` keeps the map's own layers below the controls that lie over it
  return (
    <div ref={element} role="img" aria-label="Map" style={{position: 'absolute', inset: 0, isolation: 'isolate'}} />
  );
};

export default LeafletMap;
