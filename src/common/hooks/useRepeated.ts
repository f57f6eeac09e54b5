import {useEffect, useEffectEvent} from 'react';
import {pauseAfterFailure} from '@/core/retry';
import {noop} from '@/core/values';

/** Repeats a load after a while, as long as its failure is on the screen. */
export const useRepeated = (load: () => void) => {
  const repeat = useEffectEvent(load);
  useEffect(() => {
    const shown = new AbortController();
    pauseAfterFailure(shown.signal).then(() => repeat(), noop);
    return () => shown.abort();
  }, []);
};
