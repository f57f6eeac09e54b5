import {BackHandler} from 'react-native';

/** Listens to Android's back key. The newest listener is called first. If it returns true, no other is called. */
export const onBackPress = (listener: () => boolean) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
};
