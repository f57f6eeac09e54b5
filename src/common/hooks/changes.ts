import {useEffect, useEffectEvent, useRef} from 'react';

/** Calls back after each render that brought another value, and after the first one. */
const useOnChange = <Value>(value: Value, callback: (previous: Value | undefined) => void) => {
  const previous = useRef<Value>(undefined);
  const onChange = useEffectEvent(callback);
  useEffect(() => {
    onChange(previous.current);
    previous.current = value;
  }, [value]);
};

/** Calls back when the predicate comes to hold for the value; also if it holds at first, but not for nothing. */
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
