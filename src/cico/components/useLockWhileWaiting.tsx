import {useNavigation} from '@react-navigation/native';
import {useCallback, useEffect} from 'react';
import {useHeader} from '@/common/header/useHeader';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {sltIsWaitingForCicoResponse} from '@/store/cico/cicoSelectors';
import {useOverrideAndroidBackPress} from './useOverrideAndroidBackPress';

/**
 * For a screen that has handed over its proof: says whether the clock result is awaited. Until it is there, neither the
 * header, nor a swipe, nor Android's back key leads away.
 */
export const useLockWhileWaiting = (title?: string) => {
  const isWaiting = useTypedSelector(sltIsWaitingForCicoResponse);
  const navigation = useNavigation();
  useHeader({title, left: isWaiting ? null : undefined});
  useEffect(() => navigation.setOptions({gestureEnabled: !isWaiting}), [navigation, isWaiting]);
  useOverrideAndroidBackPress({hardwareBackPress: useCallback(() => isWaiting, [isWaiting])});
  return isWaiting;
};
