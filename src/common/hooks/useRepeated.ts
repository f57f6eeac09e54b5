import {useEffect, useEffectEvent} from 'react';
import {pause} from '@/core/retry';
import {noop} from '@/core/values';

// All times are in milliseconds.
const SHORTEST = 3000;
const LONGEST = 64_000;
/** When failures began to follow one another, and when the last one came. */
const failures = {since: 0, last: 0};

/**
 * Repeats a load while its failure is on the screen: soon, then less often, and at once when the phone is back online or
 * the app back in the foreground. The pause is as long as loads have been failing already.
 */
export const useRepeated = (load: () => void) => {
  const repeat = useEffectEvent(load);
  useEffect(() => {
    const now = Date.now();
    if (now - failures.last > 2 * LONGEST) failures.since = now;
    failures.last = now;
    const shown = new AbortController();
    const milliseconds = Math.min(Math.max(now - failures.since, SHORTEST), LONGEST);
    pause(milliseconds, shown.signal).then(() => repeat(), noop);
    return () => shown.abort();
  }, []);
};
