import {useEffect, useEffectEvent} from 'react';
import {pauseAfterFailure, wait} from '@/core/retry';
import {noop} from '@/core/values';

/** The time in milliseconds in which a screen that loads all of its data again takes the failure away. */
const LEAD_OF_SCREEN = 300;

/** Repeats a load after a while, as long as its failure is on the screen. */
export const useRepeated = (load: () => void) => {
  const repeat = useEffectEvent(load);
  useEffect(() => {
    const shown = new AbortController();
    pauseAfterFailure(shown.signal)
      .then(() => wait(LEAD_OF_SCREEN))
      .then(() => {
        if (!shown.signal.aborted) repeat();
      }, noop);
    return () => shown.abort();
  }, []);
};
