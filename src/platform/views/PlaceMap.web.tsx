import {lazy, Suspense} from 'react';
import type {PlaceMapProps} from './placeMapProps';
import {useOwnPosition} from './useOwnPosition';

const LeafletMap = lazy(() => import('./LeafletMap'));

/** Draws nothing in unit tests, which have no page. */
export const PlaceMap = (props: PlaceMapProps) => {
  const user = useOwnPosition(!props.pins);
  return globalThis.document ? (
    <Suspense>
      <LeafletMap {...props} user={user} />
    </Suspense>
  ) : null;
};
