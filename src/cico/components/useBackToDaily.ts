import {useCallback} from 'react';
import {useNavigate} from '@/common/hooks/navigation';
import {DailyRoutes} from '@/store/navigation/routes';
import {useOverrideAndroidBackPress} from './useOverrideAndroidBackPress';

/**
 * Returns a function that leaves a clock action: it opens the Daily tab, and the screens that asked for proof are gone.
 * Android's back key does the same.
 */
export const useBackToDaily = () => {
  const navigate = useNavigate();
  const goToDaily = useCallback(() => {
    navigate(DailyRoutes.MAIN);
    return true;
  }, [navigate]);
  useOverrideAndroidBackPress({hardwareBackPress: goToDaily});
  return goToDaily;
};
