import {useFocusEffect, useIsFocused} from '@react-navigation/native';
import {useCallback, useRef} from 'react';
import {useOnAppForeground} from './useOnAppForeground';

/** How long loaded data counts as new, in milliseconds. A short look at another app then loads nothing again. */
const FRESH = 60_000;

/**
 * Loads what grows old whenever somebody begins to look at the screen: when it comes into view or `load` changes, and
 * when the app returns to the foreground after a while. Then `reload` runs, if it is another function.
 */
export const useLoadWhenShown = (load: () => void, reload = load) => {
  const loadedAt = useRef(0);
  const isFocused = useIsFocused();
  useFocusEffect(
    useCallback(() => {
      loadedAt.current = Date.now();
      load();
    }, [load]),
  );
  useOnAppForeground(() => {
    if (!isFocused || Date.now() - loadedAt.current < FRESH) return;
    loadedAt.current = Date.now();
    reload();
  });
};
