import {useRef} from 'react';

/** Keeps a second tap from sending the same change again: `once` does no work for a key whose last work still runs. */
export const useOncePerKey = () => {
  const waiting = useRef(new Set<string>());
  const once = async (key: string, work: () => Promise<unknown>) => {
    if (waiting.current.has(key)) return;
    waiting.current.add(key);
    await work();
    waiting.current.delete(key);
  };
  return {once, isWaiting: (key: string) => waiting.current.has(key)};
};
