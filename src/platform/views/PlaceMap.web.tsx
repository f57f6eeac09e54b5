import {lazy, Suspense} from 'react';
import type {PlaceMapProps} from './PlaceMap';

const LeafletMap = lazy(() => import('./LeafletMap'));

/** Draws nothing in unit tests, which have no page. */
export const PlaceMap = (props: PlaceMapProps) =>
  globalThis.document ? (
    <Suspense>
      <LeafletMap {...props} />
    </Suspense>
  ) : null;
