import {useEffect, useState} from 'react';

/**
 * Returns true until the effects of a new screen have run. Only then is it known that what they load is loading: until
 * then the screen would draw what it knows, and take it away at once.
 */
export const useIsOpening = () => {
  const [isOpening, setIsOpening] = useState(true);
  useEffect(() => setIsOpening(false), []);
  return isOpening;
};
