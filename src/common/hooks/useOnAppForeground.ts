import {useEffect, useEffectEvent} from 'react';
import {onForegroundChange} from '@/platform/appState';

/** Calls back each time the app returns to the foreground. */
export const useOnAppForeground = (callback: () => void) => {
  const onReturn = useEffectEvent(callback);
  useEffect(
    () =>
      onForegroundChange(inForeground => {
        if (inForeground) onReturn();
      }),
    [],
  );
};
