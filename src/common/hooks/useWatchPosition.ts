import {useCallback, useEffect, useRef, useState} from 'react';
import i18n from '@/core/i18n';
import {showToast} from '@/core/toast';
import {watchPosition, type Position} from '@/platform/location';
import {PositionError, PositionErrorCode} from '@/platform/positionError';

/** How long the first position may take. Without a limit users wait for ever where the phone finds none. */
const LONGEST_WAIT = 30_000;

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
    const fail = (error: PositionError) => {
      stop();
      latest.current.onWatchStartError?.(error);
      showToast(error.message);
    };
    const giveUp = () =>
      fail(new PositionError(PositionErrorCode.TIMEOUT, i18n.t("We can't access your current location!")));
    const timer = setTimeout(giveUp, LONGEST_WAIT);
    const end = watchPosition(position => {
      clearTimeout(timer);
      latest.current.onWatchStartSuccess?.(position);
    }, fail);
    endWatch.current = () => {
      clearTimeout(timer);
      end();
    };
  }, [stop]);
  useEffect(() => stop, [stop]);

  return [start, stop, isWatching] as const;
};
