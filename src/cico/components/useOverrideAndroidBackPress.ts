import {useFocusEffect} from '@react-navigation/native';
import {useCallback} from 'react';
import {onBackPress} from '@/platform/backButton';

/** Lets the screen in focus handle Android's back key. When its handler returns true, the app does nothing else. */
export const useOverrideAndroidBackPress = ({hardwareBackPress}: {hardwareBackPress: () => boolean}) =>
  useFocusEffect(useCallback(() => onBackPress(hardwareBackPress), [hardwareBackPress]));
