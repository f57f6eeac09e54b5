import {BackHandler} from 'react-native';

/** Android's back key. The newest listener hears it first and takes it by giving true. */
export const onBackPress = (listener: () => boolean) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
};
