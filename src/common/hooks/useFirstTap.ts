import {useRef} from 'react';

/** A tap that follows another one within this time, in milliseconds, is ignored. */
const BURST = 300;
/** Returns a function for a button that is often tapped twice by mistake: it acts at the first tap only. */
export const useFirstTap = (act: () => void) => {
  const last = useRef(-Infinity);
  return () => {
    const now = Date.now();
    const isFirst = now - last.current >= BURST;
    last.current = now;
    if (isFirst) act();
  };
};
