import {lazy, Suspense} from 'react';
import type {PlaceMapProps} from './PlaceMap';

const LeafletMap = lazy(() => import('./LeafletMap'));

/** Tests have no page for a map to stand on. */
export const PlaceMap = (props: PlaceMapProps) =>
  globalThis.document ? (
    <Suspense>
      <LeafletMap {...props} />
    </Suspense>
  ) : null;
