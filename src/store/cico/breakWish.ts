import i18n from '@/core/i18n';
import type {DailyRoutes} from '@/store/navigation/routes';
import type {AllScreens} from '@/store/navigation/screenParams';

/** Tells an employee that a break has begun or ended. */
export const breakWish = ({
  isClockingIn,
  breakDurationRemaining,
  breakTimeTaken,
}: AllScreens[typeof DailyRoutes.BREAKSUCCESS]) => {
  if (!isClockingIn)
    return i18n.t('Hope you had a good rest! \nYou took a {{breakTimeTaken}} mins break', {breakTimeTaken});
  return breakDurationRemaining > 0
    ? i18n.t('Have a good break! \nSee you in {{breakDurationRemaining}} mins', {breakDurationRemaining})
    : i18n.t('Have a good break! \nSee you later 👋');
};
