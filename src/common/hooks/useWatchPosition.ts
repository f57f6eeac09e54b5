import {useCallback, useEffect, useRef, useState} from 'react';
import {showToast} from '@/core/toast';
import {watchPosition, type Position} from '@/platform/location';
import type {PositionError} from '@/platform/positionError';

interface WatchCallbacks {
  /** Called with every position. */
  onWatchStartSuccess?: (position: Position) => void;
  /** Called when the watch fails, which also ends it. */
  onWatchStartError?: (error: PositionError) => void;
  onWatchStopSuccess?: () => void;
}

/**
 * Watches where the phone is. Returns a function that starts the watch, one that stops it, and whether it is running.
 * When the screen closes, the watch stops by itself.
 */
export const useWatchPosition = (callbacks: WatchCallbacks) => {
  const latest = useRef(callbacks);
  useEffect(() => {
    latest.current = callbacks;
  });
  const endWatch = useRef<() => void>(undefined);
  const [isWatching, setIsWatching] = useState(false);

  const stop = useCallback(() => {
    if (!endWatch.current) return;
    endWatch.current();
    endWatch.current = undefined;
    setIsWatching(false);
    latest.current.onWatchStopSuccess?.();
  }, []);
  const start = useCallback(() => {
    if (endWatch.current) return;
    setIsWatching(true);
    endWatch.current = watchPosition(
      position => latest.current.onWatchStartSuccess?.(position),
      error => {
        stop();
        latest.current.onWatchStartError?.(error);
        showToast(error.message);
      },
    );
  }, [stop]);
  useEffect(() => stop, [stop]);

  return [start, stop, isWatching] as const;
};
