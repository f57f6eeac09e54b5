import {getNow} from '@/core/dates';
import {useTypedSelector} from './useTypedSelector';

/** Returns whether a moment has passed, and draws the component again within a minute after it does. */
export const useHasPassed = (moment: number) => useTypedSelector(() => getNow() > moment);
