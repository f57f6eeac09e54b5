import {lazy, Suspense} from 'react';
import type {PlaceMapProps} from './placeMapProps';
import {useOwnPosition} from './useOwnPosition';

const LeafletMap = lazy(() => import('./LeafletMap'));

const MapWithUser = (props: PlaceMapProps) => <LeafletMap {...props} user={useOwnPosition(!props.pins)} />;

/** Draws nothing in unit tests, which have no page. */
export const PlaceMap = (props: PlaceMapProps) =>
  globalThis.document ? (
    <Suspense>
      <MapWithUser {...props} />
    </Suspense>
  ) : null;
