import {createContext, useContext} from 'react';
import {noop} from '@/core/values';

interface TourControls {
  /** Shows the zone of that number as soon as it stands on the screen. */
  start: (zone: number) => void;
  stop: () => void;
}

/** Stays the same while zones come and go, so that a screen which only steers the tour is not drawn again. */
export const TourControlsContext = createContext<TourControls>({start: noop, stop: noop});

export const useTourControls = () => useContext(TourControlsContext);
