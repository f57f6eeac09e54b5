'use dom';

import type {DOMProps} from 'expo/dom';
import {circle, circleMarker, map, tileLayer, type Map} from 'leaflet';
import 'leaflet/dist/leaflet.css';
import {useEffect, useRef, useState} from 'react';
import {buildConfig} from '../buildConfig';
import type {Coordinates} from '../coordinates';
import type {PlaceMapProps} from './placeMapProps';

const RED = 'rgb(251,24,24)';
const BLUE = 'rgb(4,122,255)';

/** A marked place. Its title is handed over as an element, since the map takes a text for markup. */
const dot = ({latitude, longitude}: Coordinates, fillColor: string, title = '') => {
  const drawn = circleMarker([latitude, longitude], {radius: 8, weight: 2, color: 'white', fillOpacity: 1, fillColor});
  return title ? drawn.bindTooltip(Object.assign(document.createElement('span'), {textContent: title})) : drawn;
};

interface LeafletMapProps extends PlaceMapProps {
  /** Where the user is. */
  user?: Coordinates;
  /** Settings of the web view in which phones show this. A browser needs none. */
  dom?: DOMProps;
}

/** The map in the browser, and on phones that have none of their own. There it is built as a page and runs in that. */
const LeafletMap = ({label, region, fence, fenceTitle, pins, user}: LeafletMapProps) => {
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
    const {latitude, longitude, radius} = fence;
    const around = circle([latitude, longitude], {radius, weight: 1, color: RED, fillColor: 'rgb(240,119,120)'});
    const drawn = [around, dot(fence, RED, fenceTitle)].map(layer => layer.addTo(view));
    return () => drawn.forEach(layer => layer.remove());
  }, [view, fence, fenceTitle]);

  useEffect(() => {
    if (!view || !pins) return;
    const drawn = pins.map(pin => dot(pin, pin.color, pin.title).addTo(view));
    return () => drawn.forEach(layer => layer.remove());
  }, [view, pins]);

  useEffect(() => {
    if (!view || !user) return;
    const drawn = dot(user, BLUE).addTo(view);
    return () => void drawn.remove();
  }, [view, user]);

  // `isolation` keeps the map's own layers below the controls that lie over it
  return (
    <div ref={element} role="img" aria-label={label} style={{position: 'absolute', inset: 0, isolation: 'isolate'}} />
  );
};

export default LeafletMap;
