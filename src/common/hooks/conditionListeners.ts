import {useEffect, useEffectEvent, useRef} from 'react';

/** Calls back after the first render, and after each one that changes the value. At first, `previous` is undefined. */
export const useOnChange = <Value>(value: Value, callback: (previous: Value | undefined) => void) => {
  const previous = useRef<Value>(undefined);
  const onChange = useEffectEvent(callback);
  useEffect(() => {
    onChange(previous.current);
    previous.current = value;
  }, [value]);
};

/**
 * Calls back when the predicate holds for the value but did not hold for the previous one. Before the first value comes
 * `undefined`: a predicate that holds for `undefined` too is not reported at first.
 */
export const useOnConditionListener = <Value>(
  value: Value,
  predicate: (value: Value | undefined) => boolean,
  callback: () => void,
) =>
  useOnChange(value, previous => {
    if (predicate(value) && !predicate(previous)) callback();
  });

/** Calls back when the value turns from true to false. */
export const useOnFalseListener = (value: unknown, callback: () => void) =>
  useOnChange(value, previous => {
    if (value === false && previous === true) callback();
  });
