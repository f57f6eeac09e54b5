import {useEffect, useState} from 'react';
import {watchPosition, type Position} from '../location';

/** Follows where the phone is, for maps that don't find out themselves. */
export const useOwnPosition = (isShown: boolean) => {
  const [position, setPosition] = useState<Position>();
  useEffect(() => {
    if (isShown) return watchPosition(setPosition, () => setPosition(undefined));
  }, [isShown]);
  return position;
};
