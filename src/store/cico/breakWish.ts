import i18n from '@/core/i18n';
import type {DailyRoutes} from '@/store/navigation/routes';
import type {AllScreens} from '@/store/navigation/screenParams';

/** Tells an employee that a break has begun or ended. */
export const breakWish = ({
  isClockingIn,
  breakDurationRemaining,
  breakTimeTaken,
}: AllScreens[typeof DailyRoutes.BREAKSUCCESS]) => {
  if (!isClockingIn) {
    const taken = {breakTimeTaken, count: breakTimeTaken};
    return i18n.t('Hope you had a good rest! \nYou took a {{breakTimeTaken}} mins break', taken);
  }
  const left = {breakDurationRemaining, count: breakDurationRemaining};
  return breakDurationRemaining > 0
    ? i18n.t('Have a good break! \nSee you in {{breakDurationRemaining}} mins', left)
    : i18n.t('Have a good break! \nSee you later 👋');
};
