import {useFocusEffect, useIsFocused} from '@react-navigation/native';
import {useCallback, useEffect, useEffectEvent, useRef} from 'react';
import {getToday} from '@/core/dates';
import {onFailedRead} from '@/core/failedReads';
import {pauseAfterFailure} from '@/core/retry';
import {noop} from '@/core/values';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {useOnAppForeground} from './useOnAppForeground';
import {useTypedSelector} from './useTypedSelector';

/** How long loaded data counts as new, in milliseconds. A short look at another app then loads nothing again. */
const FRESH = 60_000;

/** Calls back some time after a read has failed, whichever it was, as long as the screen is in view. */
export const useAfterFailedRead = (callback: () => void) => {
  const isInView = useIsFocused();
  const onTime = useEffectEvent(callback);
  useEffect(() => {
    if (!isInView) return;
    const view = new AbortController();
    let isWaiting = false;
    const stopListening = onFailedRead(() => {
      if (isWaiting) return;
      isWaiting = true;
      pauseAfterFailure(view.signal).then(() => {
        isWaiting = false;
        onTime();
      }, noop);
    });
    return () => {
      stopListening();
      view.abort();
    };
  }, [isInView]);
};

/** Calls back when another day has begun. It waits a minute, since the service's clock may be behind. */
const useOnNewDay = (callback: () => void) => {
  const day = useTypedSelector(state => getToday(makeOrgMomenttz(state), 1));
  const known = useRef(day);
  const onNewDay = useEffectEvent(callback);
  useEffect(() => {
    if (known.current === day) return;
    known.current = day;
    onNewDay();
  }, [day]);
};

/**
 * Loads what a screen shows whenever somebody begins to look at it: when it comes into view or `load` changes, and when
 * the app returns to the foreground after a while. A screen that stays open over midnight loads the new day, too. When
 * anything could not be loaded, all of it is loaded again later.
 * While the screen stays in view, `reload` runs instead of `load`, and `repair` after a failure.
 */
export const useLoadWhenShown = (load: () => void, reload = load, repair = reload) => {
  const loadedAt = useRef(0);
  const isFocused = useIsFocused();
  useFocusEffect(
    useCallback(() => {
      loadedAt.current = Date.now();
      load();
    }, [load]),
  );
  const renew = () => {
    if (!isFocused || Date.now() - loadedAt.current < FRESH) return;
    loadedAt.current = Date.now();
    reload();
  };
  useOnAppForeground(renew);
  useOnNewDay(renew);
  useAfterFailedRead(repair);
};
