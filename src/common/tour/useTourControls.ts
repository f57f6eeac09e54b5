import {createContext, useContext} from 'react';
import {noop} from '@/core/values';

interface TourControls {
  /** Shows the zone with that number as soon as it is on the screen. */
  start: (zone: number) => void;
  stop: () => void;
}

/** The controls never change, so that a screen that uses them is not drawn again when zones come and go. */
export const TourControlsContext = createContext<TourControls>({start: noop, stop: noop});

export const useTourControls = () => useContext(TourControlsContext);
