// The answer to a clock action can take half a minute. Whoever has opened another screen by then stays there, since
// something may have been typed on it.

import {navigationService} from '@/store/navigation/navigationService';
import {DailyRoutes} from '@/store/navigation/routes';
import {proofRoutes} from './timeclockMethods';

const {MAIN, PHOTO_CONFIRM, DAILY_USER_FEEDBACK} = DailyRoutes;
/** The screens on which people wait for the answer. */
const clockScreens: readonly (string | undefined)[] = [MAIN, ...proofRoutes, PHOTO_CONFIRM, DAILY_USER_FEEDBACK];

export const isAtClock = () => clockScreens.includes(navigationService.getCurrentRoute()?.name);

/** Ends a clock action: the screens that it has opened close. */
export const backToDaily = () => {
  if (isAtClock()) navigationService.navigate(MAIN);
};
