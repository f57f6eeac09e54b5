import RNShake from 'react-native-shake';

export const onShake = (listener: () => void) => {
  const subscription = RNShake.addListener(listener);
  return () => subscription.remove();
};
