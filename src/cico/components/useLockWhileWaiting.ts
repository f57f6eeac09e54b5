import {useNavigation} from '@react-navigation/native';
import {useCallback, useEffect} from 'react';
import {useHeader} from '@/common/header/useHeader';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {sltIsWaitingForCicoResponse} from '@/store/cico/cicoSelectors';
import {useOverrideAndroidBackPress} from './useOverrideAndroidBackPress';

/**
 * Keeps users on a proof screen while they wait for the result of their clock action: the header has no back button,
 * and neither a swipe nor Android's back key leads away. Returns whether they are waiting.
 */
export const useLockWhileWaiting = (title?: string) => {
  const isWaiting = useTypedSelector(sltIsWaitingForCicoResponse);
  const navigation = useNavigation();
  useHeader({title, left: isWaiting ? null : undefined});
  useEffect(() => navigation.setOptions({gestureEnabled: !isWaiting}), [navigation, isWaiting]);
  useOverrideAndroidBackPress({hardwareBackPress: useCallback(() => isWaiting, [isWaiting])});
  return isWaiting;
};
