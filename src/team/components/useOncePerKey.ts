import {useRef} from 'react';

/** Does something for a key at most once at a time. Tells which keys are waiting for their answer. */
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
