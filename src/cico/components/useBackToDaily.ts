import {useCallback} from 'react';
import {useNavigate} from '@/common/hooks/navigation';
import {DailyRoutes} from '@/store/navigation/routes';
import {useOverrideAndroidBackPress} from './useOverrideAndroidBackPress';

/** The way out of a clock action: the screens that asked for proof are gone. Android's back key takes it too. */
export const useBackToDaily = () => {
  const navigate = useNavigate();
  const goToDaily = useCallback(() => {
    navigate(DailyRoutes.MAIN);
    return true;
  }, [navigate]);
  useOverrideAndroidBackPress({hardwareBackPress: goToDaily});
  return goToDaily;
};
