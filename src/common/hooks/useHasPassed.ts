import {useEffect, useReducer} from 'react';
import {getNow} from '@/core/dates';

/** No timer waits longer. */
const LONGEST = 2 ** 31 - 100;

/** Returns whether a moment has passed, and draws the component again when it does. */
export const useHasPassed = (moment: number) => {
  const [, draw] = useReducer((times: number) => times + 1, 0);
  useEffect(() => {
    const wait = moment - getNow();
    if (!(wait >= 0 && wait < LONGEST)) return;
    const timer = setTimeout(draw, wait + 50);
    return () => clearTimeout(timer);
  }, [moment]);
  return getNow() > moment;
};
