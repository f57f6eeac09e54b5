import {useEffect, useState} from 'react';

/** Turns true once the delay has passed, and stays so. */
export const useDelayState = (milliseconds: number) => {
  const [hasPassed, setHasPassed] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setHasPassed(true), milliseconds);
    return () => clearTimeout(timer);
  }, [milliseconds]);
  return hasPassed;
};
