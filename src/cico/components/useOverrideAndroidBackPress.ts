import {useFocusEffect} from '@react-navigation/native';
import {useCallback} from 'react';
import {onBackPress} from '@/platform/backButton';

/** While the screen is shown, its own handler hears Android's back key. By giving true it keeps the stack as it is. */
export const useOverrideAndroidBackPress = ({hardwareBackPress}: {hardwareBackPress: () => boolean}) =>
  useFocusEffect(useCallback(() => onBackPress(hardwareBackPress), [hardwareBackPress]));
